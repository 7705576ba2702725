/*
 * Turns purchases and rewards into CashFlowAnalyticSignal. A public method picks a source name and
 * details, works out the cash amount, mostly through CashIn, and hands them to Send, which fires
 * the signal. Nothing is stored, so the amount is what the price or contents hold at the moment of
 * the call. Spent amounts aren't negated; the source alone tells them from earned ones.
 */
#include "metagame/rules/analytics/CashFlowAnalyticSender.h"

#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "base/maths/Saturate.h"
#include "base/text/Format.h"
#include "metagame/contents/CashIn.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/InAppPurchasePrice.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/skills/Skill.h"

namespace rooftop {

namespace {

// Resources of other types count as 0, and so does null, since dynamic_cast of a null pointer
// gives null.
int CashIn(const IResource* resource)
{
	auto* cash = dynamic_cast<const Cash*>(resource);
	return cash ? cash->Amount.Value() : 0;
}

// Adds up the cash in a price: 300 cash, some other resource and 200 cash give 500. What is
// neither an in-app purchase nor a price in resources throws, and that includes null, for which
// both casts fail.
int CashIn(const IPrice* price)
{
	// An in-app purchase takes no cash from the player's stock, so it gives 0 and Send drops it.
	if (dynamic_cast<const InAppPurchasePrice*>(price))
		return 0;
	auto* resourcePrice = dynamic_cast<const ResourcePrice*>(price);
	if (!resourcePrice)
		throw InvalidOperationException("Only price in resources can be provided");
	int sum = 0;
	for (const Owned<IResource>& resource : resourcePrice->Resources)
		sum = SaturatedAdd(sum, CashIn(resource.Get()));
	return sum;
}

// The signals of all methods go through here, so this one check keeps amounts of 0 out of them.
// The details are copied into a string because the signal owns its text, while callers pass views.
void Send(ISignalObserver& signals, std::string source, int amount, std::string_view details = "",
	std::optional<MissionFamily> missionFamilyCompleted = {}, DistrictId districtId = {})
{
	if (amount != 0)
		signals.Fire(CashFlowAnalyticSignal{std::move(source), amount, std::string(details), missionFamilyCompleted,
			districtId});
}

} // namespace

void CashFlowAnalyticSender::SpentOnSkill(const Skill& skill,
	std::optional<MissionFamily> missionFamilyCompleted)
{
	Send(_signals, "Skill", CashIn(&skill.LevelUpPrice()), skill.Id().View(), missionFamilyCompleted);
}

void CashFlowAnalyticSender::SpentOnSkin(const CharacterSkin& skin)
{
	Send(_signals, "Skin", CashIn(skin.Price.Get()), skin.Id.View());
}

void CashFlowAnalyticSender::SpentOnGadget(const Skill& skill,
	std::optional<MissionFamily> missionFamilyCompleted)
{
	Send(_signals, "Gadget", CashIn(&skill.LevelUpPrice()), skill.Id().View(), missionFamilyCompleted);
}

void CashFlowAnalyticSender::EarnedFromLootBox(const Cash& cash, RewardedPlacementName placement,
	DistrictId districtId)
{
	Send(_signals, "Ad", cash.Amount.Value(), placement.View(), {}, districtId);
}

void CashFlowAnalyticSender::EarnedFromWatchingAd(const IContent* content, RewardedPlacementName placement)
{
	Send(_signals, "Ad", CashIn(content), placement.View());
}

void CashFlowAnalyticSender::EarnedFromWatchingAd(const Contents& contents, RewardedPlacementName placement)
{
	Send(_signals, "Ad", CashIn(contents), placement.View());
}

// An ad is reported by its placement and leaves out the level. Reward level 4 gives the source
// "Progression" with details "4", or "Ad" with the DistrictProgression placement if an ad was
// watched.
void CashFlowAnalyticSender::EarnedFromDistrictProgression(const IContent* content, int rewardLevel,
	DistrictId districtId, bool isAdWatch)
{
	if (isAdWatch)
		Send(_signals, "Ad", CashIn(content), RewardedPlacementName::DistrictProgression.View(), {}, districtId);
	else
		Send(_signals, "Progression", CashIn(content), std::to_string(rewardLevel), {}, districtId);
}

void CashFlowAnalyticSender::EarnedFromLevelComplete(const Contents& contents, std::string_view missionName)
{
	Send(_signals, "LevelCompleted", CashIn(contents), missionName);
}

void CashFlowAnalyticSender::EarnedFromEncounterComplete(const Contents& contents)
{
	Send(_signals, "EncounterCompleted", CashIn(contents));
}

void CashFlowAnalyticSender::EarnedFromDazuCampComplete(const Contents& contents)
{
	Send(_signals, "DazuCampCompleted", CashIn(contents));
}

void CashFlowAnalyticSender::EarnedFromPortalComplete(const Contents& contents)
{
	Send(_signals, "PortalCompleted", CashIn(contents));
}

void CashFlowAnalyticSender::EarnedFromSubscription(const IContent* content)
{
	Send(_signals, "Subscription", CashIn(content));
}

void CashFlowAnalyticSender::EarnedFromCommunityLink(const IContent* content)
{
	Send(_signals, "CommunityLink", CashIn(content));
}

void CashFlowAnalyticSender::EarnedFromSupporterGift(const IContent* content)
{
	Send(_signals, "SupporterGift", CashIn(content));
}

// The id becomes part of the source and the details stay empty, so arenas are told apart by
// source: an id printed as "North" gives "NorthArenaCompleted".
void CashFlowAnalyticSender::EarnedFromArenaComplete(ArenaId arenaId, const Contents& contents)
{
	Send(_signals, Format("{0}ArenaCompleted", arenaId), CashIn(contents));
}

void CashFlowAnalyticSender::EarnedFromEventMissionComplete(EventMissionId eventMissionId,
	const Contents& contents)
{
	Send(_signals, Format("{0}EventMissionCompleted", eventMissionId), CashIn(contents));
}

void CashFlowAnalyticSender::EarnedFromBattlePass(const IContent* content, int rewardLevel)
{
	Send(_signals, "BattlePass", CashIn(content), std::to_string(rewardLevel));
}

void CashFlowAnalyticSender::EarnedFromDailyRewards(const IContent* content, int rewardDay)
{
	Send(_signals, "DailyRewards", CashIn(content), std::to_string(rewardDay));
}

} // namespace rooftop
