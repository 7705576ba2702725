#pragma once

#include "base/ids/ArenaId.h"
#include "base/ids/DistrictId.h"
#include "base/ids/EventMissionId.h"
#include "base/ids/RewardedPlacementName.h"
#include "metagame/contents/Contents.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/rules/skins/CharacterSkin.h"

#include <optional>
#include <string_view>

namespace rooftop {

class Skill;
struct Cash;

// Tells analytics what cash was spent on and where it came from. What moved no cash isn't told, and neither
// is a reward that gave nothing (null).
class ICashFlowAnalyticSender
{
public:
	virtual ~ICashFlowAnalyticSender() = default;

	// Call it before the skill is obtained, since it tells the price of the next level.
	virtual void SpentOnSkill(const Skill& skill, std::optional<MissionFamily> missionFamilyCompleted) = 0;
	virtual void SpentOnSkin(const CharacterSkin& skin) = 0;
	virtual void SpentOnGadget(const Skill& skill, std::optional<MissionFamily> missionFamilyCompleted) = 0;

	virtual void EarnedFromLootBox(const Cash& cash, RewardedPlacementName placement, DistrictId districtId) = 0;
	virtual void EarnedFromWatchingAd(const IContent* content, RewardedPlacementName placement) = 0;
	virtual void EarnedFromWatchingAd(const Contents& contents, RewardedPlacementName placement) = 0;
	virtual void EarnedFromDistrictProgression(const IContent* content, int rewardLevel, DistrictId districtId,
		bool isAdWatch) = 0;
	virtual void EarnedFromLevelComplete(const Contents& contents, std::string_view missionName) = 0;
	virtual void EarnedFromEncounterComplete(const Contents& contents) = 0;
	virtual void EarnedFromDazuCampComplete(const Contents& contents) = 0;
	virtual void EarnedFromPortalComplete(const Contents& contents) = 0;
	virtual void EarnedFromSubscription(const IContent* content) = 0;
	virtual void EarnedFromCommunityLink(const IContent* content) = 0;
	virtual void EarnedFromSupporterGift(const IContent* content) = 0;
	virtual void EarnedFromArenaComplete(ArenaId arenaId, const Contents& contents) = 0;
	virtual void EarnedFromEventMissionComplete(EventMissionId eventMissionId, const Contents& contents) = 0;
	virtual void EarnedFromBattlePass(const IContent* content, int rewardLevel) = 0;
	virtual void EarnedFromDailyRewards(const IContent* content, int rewardDay) = 0;
};

} // namespace rooftop
