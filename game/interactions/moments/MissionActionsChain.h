/*
 * Declares the chain that picks and runs the actions at the end of a mission. Its two public
 * methods are flows that go on over many frames and use the members after each wait, so the chain
 * must live until they have finished. The private methods only serve these flows: one tells
 * whether a scene is on, the others add actions to a moment.
 */
#pragma once

#include "game/interactions/IMissionActionsChain.h"

namespace rooftop {

class IArenaSetProvider;
class ICampaignLevelProvider;
class IGameFeaturesConfiguration;
class IGameSettingsConfiguration;
class IInventoryDecorator;
class IPlayerProvider;
class ITriggerableActionsQueueController;
class IViewNavigationTrackingService;
class IWindowProvider;

class MissionActionsChain final : public IMissionActionsChain
{
public:
	MissionActionsChain(ITriggerableActionsQueueController& actions, IInventoryDecorator& inventory, IWindowProvider& windows,
		const IGameFeaturesConfiguration& features, const IGameSettingsConfiguration& settings,
		const ICampaignLevelProvider& campaign, const IArenaSetProvider& arenas,
		const IViewNavigationTrackingService& shown, const IPlayerProvider& players)
		: _actions(actions), _inventory(inventory), _windows(windows), _features(features), _settings(settings),
		  _campaign(campaign), _arenas(arenas), _shown(shown), _players(players) {}

	Flow<> Execute(TriggerableActionTriggerType moment) override;
	Flow<> ExecuteBeforeArenaMissionComplete(bool isNewCharacterObtained) override;

private:
	bool IsSceneOn() const;
	// Only adds to the moment's list and doesn't clear it; `Execute` does that beforehand.
	void Register(TriggerableActionTriggerType moment);
	void RegisterHeroes(TriggerableActionTriggerType moment);
	void RegisterArena(TriggerableActionTriggerType moment);

	// The members are references, so the chain owns none of these services and they must outlive
	// it.
	ITriggerableActionsQueueController& _actions;
	IInventoryDecorator& _inventory;
	IWindowProvider& _windows;
	const IGameFeaturesConfiguration& _features;
	const IGameSettingsConfiguration& _settings;
	const ICampaignLevelProvider& _campaign;
	const IArenaSetProvider& _arenas;
	const IViewNavigationTrackingService& _shown;
	// The provider is kept rather than the hero, because the player's unit can change while a flow
	// waits.
	const IPlayerProvider& _players;
};

} // namespace rooftop
