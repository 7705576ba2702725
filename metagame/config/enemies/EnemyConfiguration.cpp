/*
 * Answers questions about enemies from the enemy set of the game config. Set fetches that set anew
 * for each call, and the searches by unit and level are left to the set's own methods.
 */
#include "metagame/config/enemies/EnemyConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/enemies/EnemySetConfig.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"

namespace rooftop {

const List<Stat>& EnemyConfiguration::GetStats(UnitId enemyId, int campaignLevel) const
{
	AssertUtils::NotEmpty(enemyId, "enemyId");
	// Two steps: the group that lists the enemy, then that group's entry for the campaign level.
	return Set().GetEnemyStatsConfig(enemyId).GetEnemyLevelStatsConfig(campaignLevel).Stats;
}

std::vector<UnitId> EnemyConfiguration::GetAllEnemies() const
{
	std::vector<UnitId> enemies;
	// A unit that stood in two groups would come twice, as nothing is filtered here.
	for (const EnemyStatsConfig& group : Records(Set().EnemyStatsSet))
		enemies.insert(enemies.end(), group.Units.begin(), group.Units.end());
	return enemies;
}

std::shared_ptr<const IContent> EnemyConfiguration::GetEnemyDrop(UnitId enemyId) const
{
	AssertUtils::NotEmpty(enemyId, "enemyId");
	const EnemyDropConfig* drop = Set().GetEnemyDropConfig(enemyId);
	// Both an enemy without a drop group and a group without a reward end in the fresh cash
	// content, so callers need no case for a missing drop.
	return drop && drop->Reward ? drop->Reward.Share() : std::make_shared<ResourceContent>(Make<Cash>());
}

const EnemySetConfig& EnemyConfiguration::Set() const
{
	return Need(_gameConfigProvider.Get().EnemySet, "EnemySet");
}

} // namespace rooftop
