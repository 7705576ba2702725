/*
 * Declares the sender that reports cash moves as signals, leaving it to the listeners what becomes
 * of them. Callers can use it through ICashFlowAnalyticSender without knowing about signals. It
 * keeps no state besides the observer, so no call depends on an earlier one.
 */
#pragma once

#include "metagame/rules/analytics/ICashFlowAnalyticSender.h"
#include "metagame/rules/game/ISignalObserver.h"

namespace rooftop {

class CashFlowAnalyticSender final : public ICashFlowAnalyticSender
{
public:
	explicit CashFlowAnalyticSender(ISignalObserver& signals) : _signals(signals) {}

	void SpentOnSkill(const Skill& skill, std::optional<MissionFamily> missionFamilyCompleted) override;
	void SpentOnSkin(const CharacterSkin& skin) override;
	void SpentOnGadget(const Skill& skill, std::optional<MissionFamily> missionFamilyCompleted) override;
	void EarnedFromLootBox(const Cash& cash, RewardedPlacementName placement, DistrictId districtId) override;
	// This form takes a single content, which may be null when a reward gave nothing; the next one
	// takes a whole set.
	void EarnedFromWatchingAd(const IContent* content, RewardedPlacementName placement) override;
	void EarnedFromWatchingAd(const Contents& contents, RewardedPlacementName placement) override;
	void EarnedFromDistrictProgression(const IContent* content, int rewardLevel, DistrictId districtId,
		bool isAdWatch) override;
	void EarnedFromLevelComplete(const Contents& contents, std::string_view missionName) override;
	void EarnedFromEncounterComplete(const Contents& contents) override;
	void EarnedFromDazuCampComplete(const Contents& contents) override;
	void EarnedFromPortalComplete(const Contents& contents) override;
	void EarnedFromSubscription(const IContent* content) override;
	void EarnedFromCommunityLink(const IContent* content) override;
	void EarnedFromSupporterGift(const IContent* content) override;
	void EarnedFromArenaComplete(ArenaId arenaId, const Contents& contents) override;
	void EarnedFromEventMissionComplete(EventMissionId eventMissionId, const Contents& contents) override;
	void EarnedFromBattlePass(const IContent* content, int rewardLevel) override;
	void EarnedFromDailyRewards(const IContent* content, int rewardDay) override;

private:
	// Not owned: the observer must outlive this sender, since reports are fired through it.
	ISignalObserver& _signals;
};

} // namespace rooftop
