/*
 * Writes game metrics at the press of a button. Each group keeps its count and details in fields,
 * and its Send button builds one metric from them and passes it to Send(), which writes it count
 * times. The district picked in the first group is shared by kills, missions and loot boxes; the
 * arena group does without it.
 */
#include "app/testing/pages/GameMetricCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "app/testing/NeedChoice.h"
#include "metagame/config/missions/IArenaConfiguration.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"

namespace rooftop {

void GameMetricCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Game Metric: Select District", 10);
	options.Choice("District", _district, [] { return DistrictId::All; });

	options.Group("Game Metric: Kill Enemy", 11);
	options.Times("Count", _kills);
	// District() runs while the metric is built, before Send(), so without a district nothing is
	// written.
	options.Action("Send", [this] { Send(_kills, KillEnemyMetric{District()}); });

	options.Group("Game Metric: Complete Mission", 11);
	options.Times("Count", _missions);
	options.Value("Family", [this] { return _missionFamily; }, [this](MissionFamily family) {
		_missionFamily = family == MissionFamily::Arena ? MissionFamily::Debug : family; // arenas have a group of their own
	});
	options.Value("Type", [this] { return _missionType; }, [this](MissionType type) { _missionType = type; });
	options.Action("Send",
		[this] { Send(_missions, CompleteMissionMetric{_missionFamily, _missionType, true, District()}); });

	options.Group("Game Metric: Open LootBox", 11);
	options.Times("Count", _lootBoxes);
	options.Value("Type", [this] { return _lootBoxType; }, [this](LootBoxType type) { _lootBoxType = type; });
	options.Action("Send", [this] { Send(_lootBoxes, OpenLootBoxMetric{_lootBoxType, District()}); });

	options.Group("Game Metric: Arena Complete", 11);
	options.Choice("Arena", _arena, [this] {
		std::vector<ArenaId> arenas = _arenas.GetAllArenaIds();
		// Leaves out the first arena of the configuration; erasing from an empty vector would be
		// undefined, hence the check.
		if (!arenas.empty())
			arenas.erase(arenas.begin());
		return arenas;
	});
	options.Times("Count", _arenaMissions);
	options.Action("Send", [this] {
		NeedChoice(!_arena.IsMissingOrEmpty(), "Game Metric: Arena Complete/Arena");
		Send(_arenaMissions, CompleteArenaMetric{_arena});
	});
}

DistrictId GameMetricCheatOptions::District() const
{
	NeedChoice(!_district.IsMissingOrEmpty(), "Game Metric: Select District/District");
	return _district;
}

void GameMetricCheatOptions::Send(int count, const IGameMetric& metric)
{
	// A count of 3 writes the same metric three times; zero or less writes none.
	for (int i = 0; i < count; ++i)
		_metrics.WriteMetric(metric);
}

} // namespace rooftop
