#pragma once

#include "base/events/Subscription.h"
#include "base/container/Hooks.h"
#include "engine/flow/Flows.h"
#include "game/missions/DebugMissionUnitGroup.h"
#include "game/missions/MissionProviders.h"

#include <array>

namespace rooftop {

class DebugMissionGenerator;
class IPlayerProvider;
class PlacedMission;
class PlacedMissions;
class SignalBus;

// Plays the fights that testers ask for, in front of the player and one at a time.
class DebugMissionService final : public IDebugMissionInfoProvider, public IInitialize,
	public IDisposable
{
public:
	DebugMissionService(SignalBus& signals, DebugMissionGenerator& generator, PlacedMissions& missions,
		const IPlayerProvider& players)
		: _signals(signals), _generator(generator), _missions(missions), _players(players) {}

	std::shared_ptr<const IMissionInfo> CurrentMissionInfo() const override;

	void Initialize() override;
	void Dispose() override { _flows.Stop(); } // while the services that a mission uses still exist

private:
	template<class... Signals>
	void StopAt();

	Flow<> Replace(std::vector<DebugMissionUnitGroup> groups);
	Flow<> Play();

	SignalBus& _signals;
	DebugMissionGenerator& _generator;
	PlacedMissions& _missions;
	const IPlayerProvider& _players;

	std::shared_ptr<PlacedMission> _mission;
	bool _isStopRequested = false;
	std::vector<Subscription> _subscriptions;
	Task<> _play;
	Flows _flows;
};

} // namespace rooftop
