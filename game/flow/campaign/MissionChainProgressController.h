#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <array>

namespace rooftop {

class CampaignRest;
class ICurrentMissionLoopProvider;
class IMissionActionsChain;
class IMissionInfo;
class IPlayerProvider;
class ISceneLoadService;
class IUINavigator;
class LaunchCompletion;
class LentHeroes;
class MissionCleanup;
class NextMission;
class PhoneCall;
class SignalBus;

// Decides what comes next, whatever has ended: the login, a mission, a stay in an arena, or the campaign's rest. Each end is a
// flow, which is what the player sees of it. Then he goes on, in the same way after all of them.
class MissionChainProgressController final : public IInitialize, public IDisposable
{
public:
	MissionChainProgressController(SignalBus& signals, LaunchCompletion& launch, NextMission& next, CampaignRest& rest,
		PhoneCall& call, MissionCleanup& missions, const ICurrentMissionLoopProvider& current, IMissionActionsChain& completion,
		LentHeroes& lent, const ISceneLoadService& loads, const IPlayerProvider& players, IUINavigator& navigator)
		: _signals(signals), _launch(launch), _next(next), _rest(rest), _call(call), _missions(missions), _current(current),
		  _completion(completion), _lent(lent), _loads(loads), _players(players), _navigator(navigator) {}

	void Initialize() override;
	void Dispose() override { _flows.Stop(); } // while the services that a mission uses still exist

private:
	Flow<> BeginPlay();
	Flow<> Arrive();

	Flow<> EndMission(int level);
	void TakeWhatLiesAbout();
	Flow<> WinSideMission(std::shared_ptr<const IMissionInfo> mission);
	Flow<> LoseSideMission();
	Flow<> LeaveArena();
	Flow<> JumpToLevel();

	void GoOnAfter(Flow<> end);
	Flow<> Follow(Task<> end);
	Flow<> GoOn();

	void Earn(int experience);
	Flow<> Ring();
	bool IsCalled() const;
	void TryCall();
	bool IsInMission() const;
	void EndRest();

	void Restart();
	Flow<> BeginAnew();

	SignalBus& _signals;
	LaunchCompletion& _launch;
	NextMission& _next;
	CampaignRest& _rest;
	PhoneCall& _call;
	MissionCleanup& _missions;
	const ICurrentMissionLoopProvider& _current;
	IMissionActionsChain& _completion;
	LentHeroes& _lent;
	const ISceneLoadService& _loads;
	const IPlayerProvider& _players;
	IUINavigator& _navigator;

	std::array<Subscription, 10> _subscriptions;
	Subscription _sceneLoads;
	Task<> _way;     // to the next mission
	Task<> _restart; // the same, if he begins anew
	Task<> _ring;    // from the last experience until the phone rings
	int _ends = 0;   // so far: he goes on only after the last one
	Flows _flows;
};

} // namespace rooftop
