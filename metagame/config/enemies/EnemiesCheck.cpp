/*
 * Checks enemy stats and drops against what the lookups in EnemySetConfig rely on. CheckEnemies
 * goes through the stat groups, handing the levels of each to CheckLevels, and then through the
 * drop groups.
 */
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
		// GetEnemyLevelStatsConfig takes the last entry that isn't above the campaign level, so
		// order matters. Levels 1, 5, 10 pass, while 1, 5, 5 fails at the second 5. A first entry
		// of 2 would leave level 1 without stats.
		if (last)
			check.Require(level.CampaignLevel > last->CampaignLevel, level.CampaignLevel, "Levels must rise.");
		else
			check.Require(level.CampaignLevel <= 1, level.CampaignLevel, "Enemies need stats from level 1 on.");
		last = &level;
		for (const Stat& stat : level.Stats) // a mission with enemies who were never alive can't be won
			check.Require(stat.Value > 0 || stat.Name != "baseHealth", stat.Value, "Health must be above 0.");
	}
}

} // namespace

void CheckEnemies(const GameConfig& config, ConfigCheck& check)
{
	check.Part(config.EnemySet, [&](const EnemySetConfig& enemies) {
		// Shared by all groups, so a unit is reported whether it repeats within one group or
		// across two.
		std::unordered_set<UnitId> fighters;
		for (const EnemyStatsConfig& group : Records(enemies.EnemyStatsSet))
		{
			for (const UnitId& unit : group.Units)
				check.Require(fighters.insert(unit).second, unit, "An enemy can't have two strengths.");
			CheckLevels(group.StatSet, check);
		}
		// A set of its own, since an enemy may well stand in both a stat group and a drop group.
		std::unordered_set<UnitId> droppers;
		for (const EnemyDropConfig& drop : Records(enemies.EnemyDropSet))
			for (const UnitId& unit : drop.Units)
				check.Require(droppers.insert(unit).second, unit, "An enemy can't drop two rewards.");
	});
	check.Part(config.TokenTransferConfig);
}

} // namespace rooftop
