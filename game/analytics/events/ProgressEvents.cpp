/*
 * Reports what the player gains: skills, heroes, skins, gadgets, progression levels, daily rewards
 * and cash. The methods put typed ids and plain values under fixed keys and send one product event
 * per call. Nothing is remembered, so a caller that reports the same unlock twice produces two
 * events.
 */
#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/ids/GadgetId.h"
#include "base/ids/SkillId.h"
#include "game/analytics/IAnalytics.h"
#include "metagame/rules/analytics/AnalyticSignals.h"

namespace rooftop {

void IAnalytics::SkillUnlocked(const CharacterId& hero, const SkillId& skill, int openedSkillsAmount, bool isPaidByAd)
{
	SendProductEvent("SkillUnlocked", {{"Hero", hero}, {"Skill", skill}, {"OpenedSkillsAmount", openedSkillsAmount},
		{"PaidByAd", isPaidByAd}});
}

// The hero goes under the key Hero here and in SkillUnlocked, but under HeroName in the skin and
// gadget events, so a query across them needs both keys.
void IAnalytics::HeroUnlocked(const CharacterId& hero) { SendProductEvent("HeroUnlocked", {{"Hero", hero}}); }

void IAnalytics::SkinAvailable(const CharacterId& hero, const CharacterSkinId& skin)
{
	SendProductEvent("SkinAvailable", {{"HeroName", hero}, {"SkinId", skin}});
}

void IAnalytics::SkinUnlocked(const CharacterId& hero, const CharacterSkinId& skin)
{
	SendProductEvent("SkinUnlocked", {{"HeroName", hero}, {"SkinId", skin}});
}

void IAnalytics::SkinChangedEvent(const CharacterId& hero, const CharacterSkinId& skin)
{
	SendProductEvent("SkinChanged", {{"HeroName", hero}, {"SkinId", skin}});
}

void IAnalytics::GadgetEquipped(const CharacterId& hero, const GadgetId& gadget)
{
	SendProductEvent("GadgetEquipped", {{"HeroName", hero}, {"GadgetName", gadget}});
}

void IAnalytics::GadgetUpgraded(const CharacterId& hero, const GadgetId& gadget, const SkillId& upgrade,
	int openedUpgradeAmount)
{
	SendProductEvent("GadgetUpgraded", {{"HeroName", hero}, {"GadgetName", gadget}, {"GadgetUpgradeName", upgrade},
		{"OpenedGadgetUpgradeAmount", openedUpgradeAmount}});
}

void IAnalytics::ProgressionLevelAchieved(std::string_view progression, int level)
{
	SendProductEvent("ProgressionLevelAchieved", {{"ProgressionName", progression}, {"ProgressionLevel", level}});
}

// The level is the one whose reward was taken, and goes under RewardTakenLevel, whereas
// ProgressionLevelAchieved uses ProgressionLevel.
void IAnalytics::ProgressionRewardClaimed(std::string_view progression, int level, std::string_view reward,
	bool isPremium)
{
	SendProductEvent("ProgressionRewardClaimed", {{"ProgressionName", progression}, {"RewardTakenLevel", level},
		{"Reward", reward}, {"IsPremium", isPremium}});
}

void IAnalytics::DailyRewardAvailableEvent(int rewardDay)
{
	SendProductEvent("DailyRewardAvailable", {{"RewardDay", rewardDay}});
}

void IAnalytics::DailyRewardScreenClaimedEvent(int rewardDay, std::string_view reward)
{
	SendProductEvent("DailyRewardScreenClaimed", {{"RewardDay", rewardDay}, {"Reward", reward}});
}

// Source, amount and details are sent with every cash flow; the other two values depend on what
// the signal holds.
void IAnalytics::CashFlowAnalytic(const CashFlowAnalyticSignal& flow)
{
	EventData data{{"Source", flow.Source}, {"Amount", flow.Amount}, {"Details", flow.Details}};
	// Tests whether the value is there, not what it says; only then may it be dereferenced.
	// Without it the key is left out.
	if (flow.MissionFamilyCompleted)
		data.Add("CashFlowedOnScreen", *flow.MissionFamilyCompleted);
	// A missing district leaves out the key instead of sending an empty id.
	if (!flow.DistrictId.IsMissing())
		data.Add("District", flow.DistrictId);
	SendProductEvent("CashFlow", std::move(data));
}

void IAnalytics::SupporterGiftReady() { SendProductEvent("SupporterGiftReady"); }
void IAnalytics::SupporterGiftOpened() { SendProductEvent("SupporterGiftOpened"); }
void IAnalytics::InstantMoneyStart() { SendProductEvent("InstantMoneyStart"); }

} // namespace rooftop
