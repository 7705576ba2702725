/*
 * Builds the cheat pages for encounters, camps, portals, event missions and arenas, and one that
 * counts completed missions. The pages keep the tester's picks in fields, offer lists through
 * callbacks that ask about the current scene or configuration, and hand actions to the services of
 * their family. Portal and event numbers start at 1 here but at 0 in the services. The arena page
 * also follows the player into an arena, and setting the level of the one he is in ends the
 * running mission and signals the change.
 */
#include "app/testing/pages/MissionFamilyCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/NeedChoice.h"
#include "base/Log.h"
#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "engine/flow/Flows.h"
#include "game/flow/ISceneService.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/IPortalMissionDatabase.h"
#include "game/missions/MissionCheats.h"
#include "game/missions/MissionDatabases.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/CheatSignals.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/config/missions/IEventMissionConfiguration.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/rules/missions/IDazuCampMissionProgressService.h"
#include "metagame/rules/missions/IEventMissionProgressService.h"
#include "metagame/rules/missions/IPortalMissionProgressProvider.h"
#include "metagame/rules/missions/PortalMissionProgress.h"
#include "metagame/state/ArenaSetState.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/DazuCampProgressState.h"
#include "metagame/state/EncounterProgressState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/PortalMissionProgressState.h"
#include "metagame/state/SideMissionProgressState.h"
#include "studio/DevLogs.h"

#include <algorithm>

namespace rooftop {

void MissionCountersCheatOptions::ListOptions(DebugOptions& options)
{
	// CurrentLevel is the one still to be completed: at level 5 the count is 4, and max keeps
	// level 0 from showing -1.
	const auto campaign = [this] { return std::max(_storage.Get().CampaignProgress->CurrentLevel - 1, 0); };
	const auto side = [this] { return std::max(_storage.Get().SideMissionProgress->LevelsCompleted, 0); };
	const auto encounters = [this] { return _storage.Get().EncounterProgress->CompleteAmount; };
	const auto camps = [this] { return _storage.Get().DazuCampProgress->CompletedMissions.Count(); };
	const auto portals = [this] { return _storage.Get().PortalMissionProgress->CompletedMissionsCount; };
	options.Group("Completed Missions Counters", 0);
	options.Shown("Campaign", campaign);
	options.Shown("Side", side);
	options.Shown("Encounter", encounters);
	options.Shown("Camp", camps);
	options.Shown("Portal", portals);
	options.Shown("Ruved Arena", [this] { return CountArena(ArenaId("Ruved")); });
	options.Shown("Snow Arena", [this] { return CountArena(ArenaId("Snow")); });
	// Captures the counters above by value, since these locals are gone once ListOptions()
	// returns; each still reads the storage anew.
	options.Shown("Campaign + Side", [=] { return campaign() + side(); });
	options.Shown("Total", [=] { return campaign() + side() + encounters() + camps() + portals(); });
}

int MissionCountersCheatOptions::CountArena(const ArenaId& arena) const
{
	for (const auto& state : _storage.Get().ArenaSet->ArenaStates)
		if (state->ArenaId == arena)
			return state->CompletedMissionsCount;
	return 0;
}

void EncountersCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Encounters", 10);
	options.Choice("Encounter Prefab", _encounter, [this] {
		std::vector<GameObjectAssetId> templates;
		for (const EncounterMissionDatabaseEntity* encounter : _database.Get(_scenes.CurrentSceneId()))
			templates.push_back(encounter->MissionPrefab);
		return templates;
	});
	// Offers the points of the chosen encounter, so the list is empty until one from this scene is
	// chosen.
	options.Choice("Spawn Point", _point, [this] {
		std::vector<SpawnPointId> points;
		if (const EncounterMissionDatabaseEntity* encounter = FindChosen())
			for (const EncounterPoint& point : encounter->MissionPointSet)
				points.push_back(point.PointId);
		return points;
	});
	options.Action("Try spawn", [this] { TrySpawn(); });
	options.Action("Complete", [this] { _encounters.TryCompleteCurrentEncounterByCheats(); });
	options.Value("Show Timers", _showTimers);
}

// Looks the pick up again in the current scene on each call, so a prefab picked in another scene
// gives null unless this one has it too.
const EncounterMissionDatabaseEntity* EncountersCheatOptions::FindChosen() const
{
	const auto all = _database.Get(_scenes.CurrentSceneId());
	const auto chosen = std::ranges::find(all, _encounter, &EncounterMissionDatabaseEntity::MissionPrefab);
	return chosen == all.end() ? nullptr : *chosen;
}

// Encounter and point are looked up together, so a point left over from an earlier encounter is
// spawned only if the new one has it too. The first match ends both loops; whatever falls through
// lacks a valid choice.
void EncountersCheatOptions::TrySpawn()
{
	if (const EncounterMissionDatabaseEntity* encounter = FindChosen())
		for (const EncounterPoint& point : encounter->MissionPointSet)
			if (point.PointId == _point)
				return _encounters.SpawnByCheats(*encounter, point);
	NeedChoice(false, "Encounters/Encounter Prefab\" and \"Spawn Point");
}

void DazuCampCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("DazuCamps", 21);
	options.Shown("Completed Camp Count", [this] { return _progress.CompletedMissions().Count(); });
	options.Action("Complete Current Dazu Camp", [this] { _camps.CompleteCurrentCampByCheats(); });
	options.Action("Restore All Dazu Camps", [this] { _camps.RestoreAllCampsByCheats(); });
}

void PortalMissionCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Portals", 22);
	options.Shown("Completed Portal Count", [this] { return _progress.Get().CompletedMissionsCount(); });
	options.Number("Portal Mission", _number,
		[this] { return static_cast<int>(_database.Get(_scenes.CurrentSceneId()).size()); });
	options.Action("Spawn Portal", [this] {
		// Portal 1 goes to the service as index 0, which leaves 0 free to mean that nothing was
		// picked.
		NeedChoice(_number > 0, "Portals/Portal Mission");
		_portals.TryActivateMissionByCheats(_number - 1);
	});
	options.Action("Complete Current Portal", [this] { Forget(_portals.TryCompleteCurrentMissionByCheats()); });
}

void EventMissionCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Event Mission", 25);
	options.Choice("EventMission", _event, [this] { return _configuration.GetAllEventMissionIds(); });
	options.Number("Event Mission Level", _number, [this] { return CountMissions(); });
	options.Action("Active Event Mission Level", [this] {
		// The count is asked again because the scene may have changed since the pick: where the
		// chain has 3 missions, number 5 fails and number 3 passes as index 2.
		NeedChoice(_number > 0 && _number <= CountMissions(), "Event Mission/Event Mission Level");
		Forget(_events.TryActivateMissionByCheats(Event(), _number - 1));
	});
	options.Action("Complete Current Event Mission Level",
		[this] { Forget(_events.TryCompleteMissionByCheats(Event())); });
	options.Action("Reset Event mission", [this] { _progress.ResetMission(Event()); });
}

int EventMissionCheatOptions::CountMissions() const
{
	// A scene without a chain for this event has 0 missions, so no level number gets past the
	// check.
	const EventMissionChainDatabaseEntity* chain = _database.Find(_scenes.CurrentSceneId(), _event);
	return chain ? chain->EventMissions.Count() : 0;
}

const EventMissionId& EventMissionCheatOptions::Event() const
{
	NeedChoice(!_event.IsMissingOrEmpty(), "Event Mission/EventMission");
	return _event;
}

void ArenaCheatOptions::ListOptions(DebugOptions& options)
{
	// Picks the arena only when the player's arena has changed, so a choice made by hand survives
	// later listings while he stays. Leaving empties _lastArena but keeps the pick, and entering
	// again picks anew.
	if (const ArenaId here = _progress.Get().CurrentArenaId(); here != _lastArena)
	{
		_lastArena = here;
		if (!here.IsMissingOrEmpty())
			PickArena(here);
	}
	options.Group("Arena", 23);
	options.Shown("Current Arena", [this] { return _progress.Get().CurrentArenaId(); });
	options.Shown("Current Arena level", [this] {
		// One set answers both questions. Outside an arena the level is 0; inside, with 4 missions
		// completed, it is 5.
		const ArenaSet arenas = _progress.Get();
		return arenas.CurrentArenaId().IsMissingOrEmpty() ? 0 : SaturatedAdd(arenas.CompletedMissionsCount(), 1);
	});
	options.Action("Complete Current Arena", [this] {
		if (!_loops.CurrentMissionLoop())
			return DevLogs::Log("There is no arena to complete");
		_arenas.TryCompleteCurrentMissionByCheats();
		DevLogs::Log("Arena Completed with CHEATS");
	});
	options.Choice("Arena Name", _arena, [this] { return _configuration.GetAllArenaIds(); });
	options.Value("Arena level", _level, 1);
	options.Action("Set Level", [this] { SetLevel(); });
	options.Action("Reset Progress", [this] {
		_arenas.ResetProgress(Arena());
		DevLogs::Log("Arena Progress RESET");
	});
	options.Action("Reset All Arenas", [this] {
		for (const ArenaId& arena : _configuration.GetAllArenaIds())
			_arenas.ResetProgress(arena);
		DevLogs::Log("Arena Progress RESET");
	});
}

const ArenaId& ArenaCheatOptions::Arena()
{
	NeedChoice(!_arena.IsMissingOrEmpty(), "Arena/Arena Name");
	return _arena;
}

void ArenaCheatOptions::PickArena(const ArenaId& arena)
{
	_arena = arena;
	// Offers the level that comes next: 4 completed gives 5, and SaturatedAdd stops at the largest
	// int instead of overflowing.
	_level = SaturatedAdd(_progress.Get().GetCompletedMissionsCount(arena), 1);
}

// If the player is in this arena right now, its mission begins anew.
void ArenaCheatOptions::SetLevel()
{
	// The level is stored before the mission ends and the signal goes out, so that a new start can
	// find it. For an arena where the player isn't, this is all that happens.
	_arenas.SetLevelByCheat(Arena(), _level);
	if (_progress.Get().CurrentArenaId() != _arena)
		return;
	if (const Ref<IMissionLoop> loop = _loops.CurrentMissionLoop())
		loop->CompleteWithoutPostBattleScreen();
	// The mission may have been broken off in mid-animation, so the hero's triggers, animation,
	// webs and cinematic mark are cleared before the signal.
	if (IUnit* player = _players.Player())
	{
		player->Animator().ResetAllTriggers();
		player->Animator().InterruptToIdle();
		player->Animator().AnimatorEvent("DisableCamera");
		player->Animator().WebHideAll();
		player->State().Attributes().TryRemove(UnitAttribute::CinematicPlaying);
	}
	// Told last, when the old loop has been asked to end and the hero, if there is one, has been
	// sent to idle.
	_signals.Tell(SetArenaMissionCheatSignal{});
}

} // namespace rooftop
