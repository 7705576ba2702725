/*
 * Describes the enemy records and implements their searches. A unit is first matched to its group,
 * and a stat group then finds the entry for a campaign level.
 */
#include "metagame/config/enemies/EnemySetConfig.h"

#include "metagame/config/Lookup.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(EnemyLevelStatsConfig, CampaignLevel, Stats)
DESCRIBE(EnemyStatsConfig, Units, StatSet)
DESCRIBE(EnemyDropConfig, Units, Reward)
DESCRIBE(EnemySetConfig, EnemyStatsSet, EnemyDropSet)

namespace {

// The lambda keeps a reference to the id, so it must be used while the id lives, as in the calls
// below.
auto Has(const UnitId& id)
{
	return [&id](const auto& group) { return std::ranges::find(group.Units, id) != group.Units.end(); };
}

} // namespace

const EnemyLevelStatsConfig& EnemyStatsConfig::GetEnemyLevelStatsConfig(int campaignLevel) const
{
	// The loop doesn't stop at a match, so the last fitting entry wins and the list must rise.
	// With levels 1, 5, 10, campaign level 7 gives the entry of 5. Level 0 fits none and leaves
	// this null.
	const EnemyLevelStatsConfig* reached = nullptr;
	for (const Owned<EnemyLevelStatsConfig>& entry : StatSet)
		if (entry && entry->CampaignLevel <= campaignLevel)
			reached = entry.Get();
	return Found(reached, "Can't find {0} for campaign level {1}", "EnemyLevelStatsConfig", campaignLevel);
}

const EnemyStatsConfig& EnemySetConfig::GetEnemyStatsConfig(const UnitId& enemyId) const
{
	return Found(FindSingle(EnemyStatsSet, Has(enemyId)), "Can't find {0} for enemy with id {1}",
		"EnemyStatsConfig", enemyId);
}

const EnemyDropConfig* EnemySetConfig::GetEnemyDropConfig(const UnitId& unitId) const
{
	// Not passed through Found, unlike the stats, because having no drop is a valid answer.
	return FindSingle(EnemyDropSet, Has(unitId));
}

} // namespace rooftop
