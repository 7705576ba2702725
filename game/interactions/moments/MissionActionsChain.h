#pragma once

#include "game/interactions/IMissionActionsChain.h"

namespace rooftop {

class ICampaignLevelProvider;
class IGameFeaturesConfiguration;
class IGameSettingsConfiguration;
class IInventoryDecorator;
class ITriggerableActionsQueueController;
class IWindowProvider;

class MissionActionsChain final : public IMissionActionsChain
{
public:
	MissionActionsChain(ITriggerableActionsQueueController& actions, IInventoryDecorator& inventory, IWindowProvider& windows,
		const IGameFeaturesConfiguration& features, const IGameSettingsConfiguration& settings,
		const ICampaignLevelProvider& campaign)
		: _actions(actions), _inventory(inventory), _windows(windows), _features(features), _settings(settings),
		  _campaign(campaign) {}

	Flow<> Execute(TriggerableActionTriggerType moment) override;

private:
	void Register(TriggerableActionTriggerType moment);
	void RegisterHeroes(TriggerableActionTriggerType moment);

	ITriggerableActionsQueueController& _actions;
	IInventoryDecorator& _inventory;
	IWindowProvider& _windows;
	const IGameFeaturesConfiguration& _features;
	const IGameSettingsConfiguration& _settings;
	const ICampaignLevelProvider& _campaign;
};

} // namespace rooftop
