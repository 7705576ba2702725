/*
 * Carries out a restart in three steps: a report to the analytics, the clearing of each active
 * enemy's combat, and MissionRestartSignal, on which MissionRestartController sets the mission up
 * anew. The report comes first, so a restart asked for in an arena is reported too, though nothing
 * follows it.
 */
#include "game/flow/campaign/MissionRestartService.h"

#include "base/events/SignalBus.h"
#include "game/analytics/IAnalytics.h"
#include "game/combat/ICombatManager.h"
#include "game/core/TryTo.h"
#include "game/enemies/IActiveEnemyProvider.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISideMissionProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/signals/MissionSignals.h"
#include "game/units/IUnit.h"
#include "metagame/info/IMissionChainDatabaseEntry.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"

namespace rooftop {

void MissionRestartService::InitiateRestart()
{
	TryTo("report a restart", [&] { Report(); });
	if (!_arenas.Get().CurrentArenaId().IsMissing())
		return; // arenas can only be left
	const auto enemies = _enemies.AllEnemies();
	// Loops over a copy, which stays valid even if clearing an enemy changes the active ones.
	for (const Ref<IUnit>& enemy : std::vector(enemies.begin(), enemies.end()))
		TryTo("stop an enemy", [&] { enemy->CombatManager().Clear(); });
	_signals.Tell(MissionRestartSignal{});
}

void MissionRestartService::Report() const
{
	// Reported as they are, with -1, if neither a chain nor an arena mission is current.
	MissionChainId chain("Not Selected");
	int number = -1;
	if (const IMissionChainDatabaseEntry* current = _chains.GetCurrentMissionData())
	{
		chain = current->ChainId();
		number = _chains.GetCurrentMissionIndex();
	}
	else if (const auto stage = _arena.CurrentMissionInfo())
	{
		chain = MissionChainId(stage->Name());
		// An arena mission is numbered by those completed before it: after two, the report says 2.
		number = _arenas.Get().CompletedMissionsCount();
	}
	std::vector<std::string> completed;
	for (const MissionChainId& done : _sideMissions.GetCompletedSideMissionChainIds())
		completed.emplace_back(done.View());
	_analytics.LevelRestarted(chain, number, std::move(completed));
}

} // namespace rooftop
