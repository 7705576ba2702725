#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/enemies/EnemySetConfig.h"
#include "metagame/config/enemies/TokenTransferConfig.h"
#include "metagame/core/Stat.h"

namespace rooftop {

namespace {

void CheckLevels(const List<Owned<EnemyLevelStatsConfig>>& levels, ConfigCheck& check)
{
	check.NotEmpty(levels);
	const EnemyLevelStatsConfig* last = nullptr;
	for (const EnemyLevelStatsConfig& level : Records(levels))
	{
		if (last)
			check.Require(level.CampaignLevel > last->CampaignLevel, level.CampaignLevel, "Levels must rise.");
		else
			check.Require(level.CampaignLevel <= 1, level.CampaignLevel, "Enemies need stats from level 1 on.");
		last = &level;
		for (const Stat& stat : level.Stats)
			check.Advise([&] { check.Require(stat.Value >= 0, stat.Value, "A strength is never below 0."); });
	}
}

} // namespace

void CheckEnemies(const GameConfig& config, ConfigCheck& check)
{
	check.Part(config.EnemySet, [&](const EnemySetConfig& enemies) {
		for (const EnemyStatsConfig& group : Records(enemies.EnemyStatsSet))
		{
			for (const UnitId& unit : group.Units)
				check.Define(unit);
			CheckLevels(group.StatSet, check);
		}
		std::unordered_set<UnitId> droppers;
		for (const EnemyDropConfig& drop : Records(enemies.EnemyDropSet))
			for (const UnitId& unit : drop.Units)
				check.Require(droppers.insert(unit).second, unit, "An enemy can't drop two rewards.");
	});
	check.Part(config.TokenTransferConfig);
}

} // namespace rooftop
