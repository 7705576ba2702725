#pragma once

#include "base/container/Hooks.h"
#include "engine/flow/Flows.h"

#include <array>

namespace rooftop {

class IArenaMissionLoopProvider;
class ICampaignMissionService;
class ICurrentMissionLoopProvider;
class ICutsceneManager;
class IGameStateStorage;
class IPlayerProvider;
class ISceneLoadService;
class ISideMissionProgressProvider;
class ISideMissionService;
class IUINavigator;
class MissionChainProgressController;
class NextMission;
class SideMissionChainController;
class SignalBus;

// The player gave up, or wants to begin again: behind the fade the mission is set up anew.
class MissionRestartController final : public IInitialize, public IDisposable
{
public:
	MissionRestartController(SignalBus& signals, const ICurrentMissionLoopProvider& missions,
		const IArenaMissionLoopProvider& arena, IGameStateStorage& game, const MissionChainProgressController& campaignChain,
		const SideMissionChainController& sideChain, const ISceneLoadService& loads, const IPlayerProvider& players, IUINavigator& navigator,
		ICampaignMissionService& campaign, ISideMissionService& sideMissions, ISideMissionProgressProvider& sideProgress,
		ICutsceneManager& cutscenes, NextMission& next)
		: _signals(signals), _missions(missions), _arena(arena), _game(game), _campaignChain(campaignChain),
		  _sideChain(sideChain), _loads(loads),
		  _players(players), _navigator(navigator), _campaign(campaign), _sideMissions(sideMissions),
		  _sideProgress(sideProgress), _cutscenes(cutscenes), _next(next) {}

	void Initialize() override;
	void Dispose() override { _flows.Stop(); } // while the services that a mission uses are there

private:
	void Restart();
	Flow<> BeginAnew();

	SignalBus& _signals;
	const ICurrentMissionLoopProvider& _missions;
	const IArenaMissionLoopProvider& _arena;
	IGameStateStorage& _game;
	const MissionChainProgressController& _campaignChain;
	const SideMissionChainController& _sideChain;
	const ISceneLoadService& _loads;
	const IPlayerProvider& _players;
	IUINavigator& _navigator;
	ICampaignMissionService& _campaign;
	ISideMissionService& _sideMissions;
	ISideMissionProgressProvider& _sideProgress;
	ICutsceneManager& _cutscenes;
	NextMission& _next;

	std::array<Subscription, 2> _subscriptions;
	Task<> _restart;
	Flows _flows;
};

} // namespace rooftop
