#pragma once

#include "base/container/Hooks.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <array>

namespace rooftop {

class IArenaSetProvider;
class ICurrentMissionLoopProvider;
class IPlayerProvider;
class ISceneLoadService;
class IUINavigator;
class MissionChainProgressController;
class MissionCleanup;
class NextMission;
class SideMissionChoice;
class SignalBus;

// The player gave up, or wants to begin again: behind the fade the mission is set up anew. Arenas see to themselves.
class MissionRestartController final : public IInitialize, public IDisposable
{
public:
	MissionRestartController(SignalBus& signals, const ICurrentMissionLoopProvider& missions, const IArenaSetProvider& arenas,
		SideMissionChoice& choice, const MissionChainProgressController& chain, const ISceneLoadService& loads,
		const IPlayerProvider& players, IUINavigator& navigator, MissionCleanup& cleanup, NextMission& next)
		: _signals(signals), _missions(missions), _arenas(arenas), _choice(choice), _chain(chain), _loads(loads),
		  _players(players), _navigator(navigator), _cleanup(cleanup), _next(next) {}

	void Initialize() override;
	void Dispose() override { _flows.Stop(); } // while the services that a mission uses are there

private:
	void Restart();
	Flow<> BeginAnew();

	SignalBus& _signals;
	const ICurrentMissionLoopProvider& _missions;
	const IArenaSetProvider& _arenas;
	SideMissionChoice& _choice;
	const MissionChainProgressController& _chain;
	const ISceneLoadService& _loads;
	const IPlayerProvider& _players;
	IUINavigator& _navigator;
	MissionCleanup& _cleanup;
	NextMission& _next;

	std::array<Subscription, 2> _subscriptions;
	Task<> _restart;
	Flows _flows;
};

} // namespace rooftop
