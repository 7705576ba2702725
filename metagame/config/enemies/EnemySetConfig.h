#pragma once

#include "base/ids/UnitId.h"
#include "metagame/contents/IContent.h"
#include "metagame/core/Stat.h"

namespace rooftop {

struct EnemyLevelStatsConfig
{
	int CampaignLevel = 0; // from here to the next entry
	List<Stat> Stats = Empty;

	DESCRIBED(EnemyLevelStatsConfig)
};

// How a group of enemy kinds grows with the campaign.
struct EnemyStatsConfig
{
	const EnemyLevelStatsConfig& GetEnemyLevelStatsConfig(int campaignLevel) const;

	List<UnitId> Units = Empty;
	List<Owned<EnemyLevelStatsConfig>> StatSet = Empty; // by rising level

	DESCRIBED(EnemyStatsConfig)
};

struct EnemyDropConfig
{
	List<UnitId> Units;
	Owned<IContent> Reward; // dropped if it is cash

	DESCRIBED(EnemyDropConfig)
};

struct EnemySetConfig
{
	const EnemyStatsConfig& GetEnemyStatsConfig(const UnitId& enemyId) const;
	const EnemyDropConfig* GetEnemyDropConfig(const UnitId& unitId) const; // null if it drops nothing

	List<Owned<EnemyStatsConfig>> EnemyStatsSet = Empty; // every kind of enemy stands in one of these
	List<Owned<EnemyDropConfig>> EnemyDropSet = Empty;   // and in one of these at most

	DESCRIBED(EnemySetConfig)
};

} // namespace rooftop
