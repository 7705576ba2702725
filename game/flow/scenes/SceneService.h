/*
 * Declares the scene lookup that other code asks through its interface. Initialize must run before
 * the first load finishes, or that load goes unnoticed.
 */
#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "game/flow/ISceneService.h"

namespace rooftop {

class ICampaignLevelProvider;
class ICampaignMissionDatabase;
class IGameStateStorage;
class ISideMissionDatabase;
class SignalBus;

class SceneService final : public ISceneService, public IInitialize
{
public:
	SceneService(SignalBus& signals, const ICampaignLevelProvider& levels, const ICampaignMissionDatabase& campaign,
		const ISideMissionDatabase& sideMissions, IGameStateStorage& game)
		: _signals(signals), _levels(levels), _campaign(campaign), _sideMissions(sideMissions), _game(game) {}

	void Initialize() override;

	SceneId CurrentSceneId() const override { return _current; }
	SceneId CurrentMissionSceneId() const override;

private:
	SignalBus& _signals;
	const ICampaignLevelProvider& _levels;
	const ICampaignMissionDatabase& _campaign;
	const ISideMissionDatabase& _sideMissions;
	IGameStateStorage& _game;
	// Changes only when a load finishes, so during a load it still names the scene before. Until
	// the first one it is a default id.
	SceneId _current;
	Subscription _load;
};

} // namespace rooftop
