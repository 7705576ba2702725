#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <array>

namespace rooftop {

class ICampaignMissionService;
class IMissionActionsChain;
class LaunchCompletion;
class LentHeroes;
class MissionCleanup;
class NextMission;
class SideMissionChainController;
class SignalBus;

// Leads from the login to the first mission of the campaign, and from each mission to the next.
class MissionChainProgressController final : public IInitialize, public IDisposable
{
public:
	MissionChainProgressController(SignalBus& signals, LaunchCompletion& launch, NextMission& next,
		ICampaignMissionService& campaign, SideMissionChainController& sideChain, IMissionActionsChain& completion,
		LentHeroes& lent, MissionCleanup& cleanup)
		: _signals(signals), _launch(launch), _next(next), _campaign(campaign), _sideChain(sideChain),
		  _completion(completion), _lent(lent), _cleanup(cleanup) {}

	void Initialize() override;
	void Dispose() override { _flows.Stop(); } // while the services that a mission uses are there

	// A mission of the campaign or beside it has ended, and the next one isn't there yet.
	bool IsBetweenMissions() const;

private:
	Flow<> BeginPlay();
	Flow<> CompleteMission(int level);
	Flow<> LeaveArena();
	Flow<> JumpToLevel();

	SignalBus& _signals;
	LaunchCompletion& _launch;
	NextMission& _next;
	ICampaignMissionService& _campaign;
	SideMissionChainController& _sideChain;
	IMissionActionsChain& _completion;
	LentHeroes& _lent;
	MissionCleanup& _cleanup;

	std::array<Subscription, 4> _subscriptions;
	Subscription _sceneLoads;
	Task<> _completionFlow;
	bool _hasSceneChanged = false; // since the last mission was over
	Flows _flows;
};

} // namespace rooftop
