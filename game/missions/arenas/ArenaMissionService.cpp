/*
 * Leads one arena mission from its placing to its removal. StartMission places the next one, waits
 * for its preparation and plays it; Complete or TryFailCurrentMission then reports the end by
 * signals. Neither of them clears _mission, so DestroyCurrentMission must run before another
 * start. Progress isn't kept here: it is read from the arena set and advanced through the progress
 * service.
 */
#include "game/missions/arenas/ArenaMissionService.h"

#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "base/sequences/IEnumerableExtensions.h"
#include "base/text/Format.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionDatabases.h"
#include "game/missions/kinds/MissionInfo.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "game/movement/ComeToRest.h"
#include "game/movement/IUnitInput.h"
#include "game/signals/ArenaMissionSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaProgressService.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/state/ArenaSetState.h"
#include "metagame/state/GameState.h"

#include <algorithm>

namespace rooftop {

std::shared_ptr<const IMissionInfo> ArenaMissionService::CurrentMissionInfo() const
{
	return _mission ? _mission->Info() : nullptr;
}

Ref<IMissionLoop> ArenaMissionService::CurrentMissionLoop() const { return _mission ? _mission->Loop() : Ref<IMissionLoop>(); }

// -1 means that there is no mission loop, so callers must not calculate with it as a time.
float ArenaMissionService::CurrentMissionStartTime() const
{
	const Ref<IMissionLoop> loop = CurrentMissionLoop();
	return loop ? static_cast<float>(loop->LevelStartTime()) : -1;
}

Flow<> ArenaMissionService::StartMission()
{
	if (_arenas.Get().CurrentArenaId().IsMissing())
		co_return;
	if (_mission)
		throw InvalidOperationException(
			"Trying to start a arena-mission when the previous arena-mission is not destroyed");
	// The local copy keeps the mission alive while this flow waits, even if DestroyCurrentMission
	// empties _mission. It also shows afterwards whether _mission is still the same one.
	const std::shared_ptr<PlacedMission> mission = _mission = PlaceNext();
	const bool isThere = co_await mission->Prepare();
	if (!isThere || _mission != mission)
		co_return; // the player has left meanwhile
	mission->Play([this] { Complete(); });
	// The start is announced, and the player's input enabled, only if the mission is still playing
	// when Play returns.
	if (!mission->IsPlaying())
		co_return;
	_signals.Tell(ArenaMissionStartedSignal{});
	EnablePlayer();
}

std::shared_ptr<PlacedMission> ArenaMissionService::PlaceNext()
{
	const ArenaSet arenas = _arenas.Get();
	const ArenaId arena = arenas.CurrentArenaId();
	// Missions count from 1 here: after 4 completed ones the fifth is asked for. The saturated
	// addition keeps the largest count from overflowing.
	const ArenaMissionDatabaseEntity& entry = IEnumerableExtensions::GetElementInLoop(_database.Get(arena),
		SaturatedAdd(arenas.CompletedMissionsCount(), 1),
		[](const ArenaMissionDatabaseEntity& mission) { return mission.LoopType; });
	MissionPlan plan{.Family = MissionFamily::Arena,
		.StartPoint = entry.MissionPoint,
		.Angles = {},
		.Reward = arenas.NextRewards(),
		.CompleteScreenType = entry.CompleteScreenType,
		.IndicatorType = _database.GetIndicatorType(arena)};
	// An arena fight has just one prefab, so Place gets a sequence of length 1.
	return _missions.Place(std::move(plan), {&entry.MissionPrefab, 1});
}

// The mission counts, however it ends.
void ArenaMissionService::Complete()
{
	// Both values must be taken before CompleteMission: the number of heroes to notice a new one
	// by comparison, and the screen because it belongs to the mission that is ending.
	const std::size_t heroes = _heroes.GetObtained().size();
	const bool hasPostBattleScreen = _arenas.Get().HasPostBattleScreen();
	_progress.CompleteMission();
	// Runs beside this method without being awaited, so the signal below doesn't wait until the
	// player stands still.
	if (IUnit* player = hasPostBattleScreen ? _players.Player() : nullptr)
		_flows.Start(ComeToRest(*player));
	// Asked again, so that the signal carries the count after this completion.
	const ArenaSet arenas = _arenas.Get();
	const bool isNewHero = _heroes.GetObtained().size() != heroes;
	_signals.Tell(ArenaMissionCompletedSignal{isNewHero, hasPostBattleScreen, arenas.CompletedMissionsCount()});
	_metrics.WriteMetric(CompleteArenaMetric{arenas.CurrentArenaId()});
}

void ArenaMissionService::EnablePlayer()
{
	if (IUnit* player = _players.Player())
		player->Input().EnableInput(true);
}

void ArenaMissionService::TryFailCurrentMission(ArenaMissionFailReason reason)
{
	if (!_mission || !_mission->IsPlaying())
		return; // it has been won
	_mission->IgnoreEnd(); // the fight goes on behind the windows, and can't be won any more
	_signals.Tell(ArenaMissionFailSignal{reason});
}

Flow<> ArenaMissionService::DestroyCurrentMission()
{
	// Emptied before the wait below, so a second call finds nothing to remove, and a StartMission
	// still waiting for Prepare sees that its mission is gone.
	if (const std::shared_ptr<PlacedMission> mission = std::exchange(_mission, nullptr))
	{
		_signals.Tell(HideMissionIndicatorSignal(mission->Info()->MissionStartPoint()));
		co_await mission->Remove();
	}
}

// The level counts from 1, but completed missions are stored: level 5 stores 4, and PlaceNext adds
// the 1 again. A mission already placed isn't exchanged, so the new level shows at the next start.
void ArenaMissionService::SetLevelByCheat(const ArenaId& arenaId, int level)
{
	auto& arenas = _storage.Get().ArenaSet->ArenaStates;
	const auto state = std::ranges::find(arenas, arenaId, [](const auto& arena) { return arena->ArenaId; });
	if (state == arenas.end())
		throw InvalidOperationException(Format("The game has no arena {0}.", arenaId));
	(*state)->CompletedMissionsCount = level - 1;
	_storage.Save();
}

// Completes the mission only once, since it stays until its windows have closed.
void ArenaMissionService::TryCompleteCurrentMissionByCheats()
{
	if (_mission && _mission->IsPlaying())
		_mission->Loop()->Complete();
}

} // namespace rooftop
