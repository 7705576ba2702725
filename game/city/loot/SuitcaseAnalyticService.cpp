/*
 * Reports to analytics that a suitcase was dropped or has gone, along with the level it belongs
 * to. Both reports start from the enemy group that dropped it, which FindLevel turns into a type
 * and a scheme. An accepted encounter or camp mission of that group supplies them, and the
 * campaign fills in what is missing.
 */
#include "game/city/loot/SuitcaseAnalyticService.h"

#include "game/analytics/AnalyticUtility.h"
#include "game/analytics/IAnalytics.h"
#include "game/enemies/EnemyGroupId.h"
#include "game/missions/DazuCampStatus.h"
#include "game/missions/EncounterStatus.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/MissionEnvironmentId.h"
#include "game/missions/MissionProviders.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

void SuitcaseAnalyticService::SendSuitcaseDropped(const EnemyGroupId& group)
{
	const Level level = FindLevel(group);
	_analytics.SuitcaseDropped(level.Type, level.Scheme);
}

void SuitcaseAnalyticService::SendSuitcaseVanished(
	std::string_view reason, const EnemyGroupId& group, const std::vector<int>* damageDealt)
{
	// The level is looked up anew, so if the mission is no longer accepted by now, this can differ
	// from what was sent at the drop.
	const Level level = FindLevel(group);
	_analytics.SuitcaseVanished(level.Type, level.Scheme, reason, damageDealt);
}

// The optional mission that the player has accepted, if the group is its own.
std::shared_ptr<const IMissionInfo> SuitcaseAnalyticService::FindMission(const EnemyGroupId& group) const
{
	// A missing mission doesn't match either, so an accepted status without mission info falls
	// through to the next check.
	const auto isOfGroup = [&](const auto& mission) {
		return mission && mission->MissionEnvironmentId().View() == group.View();
	};
	if (_encounters.CurrentEncounterStatus() == EncounterStatus::Accept)
		if (auto encounter = _encounters.CurrentMissionInfo(); isOfGroup(encounter))
			return encounter;
	if (_camps.CurrentCampStatus() == DazuCampStatus::Accept)
		if (auto camp = _camps.CurrentMissionInfo(); isOfGroup(camp))
			return camp;
	return nullptr;
}

SuitcaseAnalyticService::Level SuitcaseAnalyticService::FindLevel(const EnemyGroupId& group) const
{
	const std::shared_ptr<const IMissionInfo> mission = FindMission(group);
	Level level;
	if (mission)
		level = {std::string(mission->MissionStartPoint().View()), mission->Name()};
	// The two fields fall back separately. A mission with a name but no start point keeps its name
	// as the scheme and takes only the type from the chain.
	if (!mission || mission->MissionStartPoint().IsMissing())
		level.Type = _missions.GetChainAnalytic().ChainId.View();
	if (level.Scheme.empty())
		level.Scheme = _missions.GetBaseLevelAnalytic().LevelScheme;
	return level;
}

} // namespace rooftop
