/*
 * Runs one testers' fight at a time, from the cheat signal that asks for it to the removal of its
 * place. Replace asks the old fight to stop, gives it a moment, then has the generator build a new
 * mission and starts Play on it. The stop signals and Replace share one flag, `_isStopRequested`,
 * which Play looks at on each update. However Play ends, the callback given to UntilItEnds clears
 * `_mission`.
 */
#include "game/missions/debug/DebugMissionService.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/core/UntilItEnds.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/debug/DebugMissionGenerator.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/CheatSignals.h"
#include "game/signals/GameFlowSignals.h"
#include "game/signals/MissionSignals.h"
#include "game/signals/PlayerSignals.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

namespace {

constexpr float EnemySpawnOffset = 5; // metres in front of the player
constexpr float PatienceWithOldMission = 0.2f;
constexpr float PauseAfterFight = 2;

} // namespace

std::shared_ptr<const IMissionInfo> DebugMissionService::CurrentMissionInfo() const
{
	return _mission ? _mission->Info() : nullptr;
}

void DebugMissionService::Initialize()
{
	_subscriptions.push_back(_signals.Subscribe<CreateDebugMissionCheatSignal>(
		[this](const CreateDebugMissionCheatSignal& signal) { _flows.Start(Replace(signal.UnitGroups)); }));
	StopAt<DestroyDebugMissionCheatSignal, MissionRestartSignal, SceneLoadStartedSignal, RevivePlayerFailSignal>();
}

// Makes one subscription for each signal type. The handlers only raise the flag, so the ending
// itself stays in Play.
template<class... Signals>
void DebugMissionService::StopAt()
{
	(_subscriptions.push_back(_signals.Subscribe<Signals>([this] { _isStopRequested = true; })), ...);
}

// If the old mission doesn't end in time, no new one begins.
Flow<> DebugMissionService::Replace(std::vector<DebugMissionUnitGroup> groups)
{
	_isStopRequested = true;
	co_await Delay(PatienceWithOldMission);
	// Must be lowered before the new Play starts, or its loop would end at once.
	_isStopRequested = false;
	const IUnit* player = _players.Player();
	if (_play.IsPending() || !player)
		co_return;
	// Serves twice: as the origin of the offset and as the point that the mission faces. With the
	// player at (0, 0, 0) looking along (0, 0, 1), the mission stands at (0, 0, 5).
	const Vector3 place = player->Body().Position();
	_mission = _missions.Of(_generator.CreateMission(place + player->Body().Forward() * EnemySpawnOffset, place, groups));
	_play = _flows.Start(UntilItEnds(Play(), "DebugMission", [this](bool) {
		_mission->DestroyPlace(); // if something went wrong
		_mission = nullptr;
	}));
}

Flow<> DebugMissionService::Play()
{
	co_await _mission->Prepare();
	_mission->Play([] {});
	while (_mission->IsPlaying() && !_isStopRequested)
		co_await NextUpdate();
	if (IUnit* player = _players.Player())
		player->Health().Restore();
	// A stopped fight skips this pause, since two seconds would outlast the 0.2 that Replace
	// waits.
	if (!_isStopRequested)
		co_await Delay(PauseAfterFight);
	co_await _mission->Remove();
}

} // namespace rooftop
