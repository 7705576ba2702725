/*
 * Compares the player's place in the campaign and in the arenas with the asked one, and tells
 * whether the missions of an event have run out. Both campaign conditions take the level from
 * CampaignLevel, so the choice to count side missions works alike in both.
 */
#include "game/interactions/rules/Rule.h"
#include "game/interactions/rules/Rules.h"
#include "game/missions/IEventMissionProvider.h"
#include "metagame/config/conditions/ConditionConfigs.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"

// The campaign and other missions.

namespace rooftop {

static int CampaignLevel(const ICampaignLevelProvider& campaign, bool countSideMissions)
{
	return countSideMissions ? campaign.CurrentCampaignPlusSideLevel() : campaign.CurrentLevel();
}

static bool CampaignLevelEqualsCondition(
	const CampaignLevelEqualsConditionConfig& asked, const ICampaignLevelProvider& campaign)
{
	return CampaignLevel(campaign, asked.CountSideMissions) == asked.Level;
}

static bool CampaignLevelGreaterCondition(
	const CampaignLevelGreaterConditionConfig& asked, const ICampaignLevelProvider& campaign)
{
	// The bound is excluded: for a required level of 5, level 5 gives false and level 6 gives
	// true.
	return CampaignLevel(campaign, asked.CountSideMissions) > asked.RequiredCampaignLevel;
}

static bool ArenaLevelEqualsCondition(const ArenaLevelEqualsConditionConfig& asked, const IArenaSetProvider& provider)
{
	const ArenaSet arenas = provider.Get();
	// Without a current arena the answer is false, even if the asked id is empty too.
	return !arenas.CurrentArenaId().IsMissingOrEmpty() && arenas.CurrentArenaId() == asked.ArenaId
		&& arenas.CompletedMissionsCount() == asked.Level;
}

static bool IsEventMissionChainCompletedCondition(
	const IsEventMissionChainCompletedConditionConfig& asked, const IEventMissionProvider& events)
{
	// Completion is inferred from the absence of available missions for this id.
	return !events.HasAvailableMissions(asked.MissionId);
}

void AddMissionConditions(Container& container)
{
	AddRules<CampaignLevelEqualsCondition, CampaignLevelGreaterCondition, ArenaLevelEqualsCondition,
		IsEventMissionChainCompletedCondition>(container);
}

} // namespace rooftop
