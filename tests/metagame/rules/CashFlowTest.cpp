/*
 * Checks what the analytics are told when cash is spent or earned, and that the event log counts
 * by name. The fixture listens for cash flow signals and turns each into one line of text, so a
 * test calls the CashFlow methods and compares a whole list at once. Order matters in those lists,
 * since signals are compared in the order they were heard.
 */
#include "base/text/Format.h"
#include "metagame/contents/NoAdsContent.h"
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/HeroToken.h"
#include "metagame/rules/analytics/AnalyticEventLog.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/skills/Skill.h"
#include "metagame/state/AnalyticEventLogState.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct CashFlows : testing::Test, TestMetagame
{
	// "Source Amount Details MissionFamily District" of what was told since the last call.
	std::vector<std::string> Flows()
	{
		std::vector<std::string> texts;
		// A missing mission family prints as "-", while an empty details or district text prints
		// as nothing. That is why some expected lines end in a space or hold two in a row.
		for (const CashFlowAnalyticSignal& flow : _heard)
			texts.push_back(Format("{0} {1} {2} {3} {4}", flow.Source, flow.Amount, flow.Details,
				flow.MissionFamilyCompleted ? Format("{0}", *flow.MissionFamilyCompleted) : "-", flow.DistrictId));
		// Without this a second call would return the earlier flows again.
		_heard.clear();
		return texts;
	}

	// The parameter's own type picks the resource to make, so Cash(100) and HeroToken(3) both work
	// without naming a template argument.
	static std::shared_ptr<const IContent> Give(auto resource)
	{
		return std::make_shared<ResourceContent>(Make<decltype(resource)>(resource));
	}

	const std::shared_ptr<const IContent> Cash100 = Give(Cash(100)), Tokens = Give(HeroToken(3));
	// Built from the two members above, so it must stay declared after them. Its cash is 100 + 50
	// = 150, and the tokens and the no-ads content must not add to that.
	const Contents Mixed = {Cash100, Tokens, std::make_shared<NoAdsContent>(), Give(Cash(50))};

private:
	// Private, so test bodies, which derive from the fixture, can read signals only through Flows.
	Heard<CashFlowAnalyticSignal> _heard{*this};
};

} // namespace

TEST_F(CashFlows, TellWhatWasBought)
{
	CashFlow.SpentOnSkill(*Skills.Get(SkillId("KorvexWebStrike")), MissionFamily::Side);
	CashFlow.SpentOnGadget(*Skills.Get(SkillId("KorvexWebStrike")), {});
	// No line is expected for this call, so a purchase that costs nothing is not reported.
	CashFlow.SpentOnSkill(*Skills.Get(SkillId("KorvexCombo")), {}); // is free
	EXPECT_THAT(Flows(), ElementsAre("Skill 100 KorvexWebStrike Side ", "Gadget 100 KorvexWebStrike - "));
}

TEST_F(CashFlows, TellWhereCashComesFrom)
{
	DistrictId business = DistrictId::Business;
	CashFlow.EarnedFromLootBox(Cash(75), RewardedPlacementName::LocationLootbox, business);
	CashFlow.EarnedFromWatchingAd(Mixed, RewardedPlacementName::StoreCase);
	CashFlow.EarnedFromDistrictProgression(Cash100.get(), 4, business, false);
	// Only the last argument differs from the call above. With true the source becomes "Ad" and
	// the details "Progression", and the level 4 no longer appears.
	CashFlow.EarnedFromDistrictProgression(Cash100.get(), 4, business, true);
	CashFlow.EarnedFromLevelComplete(Mixed, "FirstSteps");
	// The arena's id becomes part of the source and the details stay empty; event missions below
	// behave alike.
	CashFlow.EarnedFromArenaComplete(ArenaId("Snow"), Mixed);
	CashFlow.EarnedFromEventMissionComplete(EventMissionId("WinterHeist"), Mixed);
	CashFlow.EarnedFromBattlePass(Cash100.get(), 7);
	CashFlow.EarnedFromDailyRewards(Cash100.get(), 3);
	EXPECT_THAT(Flows(), ElementsAre("Ad 75 LocationLootbox - Business", "Ad 150 StoreCase - ",
		"Progression 100 4 - Business", "Ad 100 Progression - Business", "LevelCompleted 150 FirstSteps - ",
		"SnowArenaCompleted 150  - ", "WinterHeistEventMissionCompleted 150  - ", "BattlePass 100 7 - ",
		"DailyRewards 100 3 - "));
}

TEST_F(CashFlows, TellNothingWithoutCash)
{
	CashFlow.EarnedFromBattlePass(Tokens.get(), 7);
	CashFlow.EarnedFromBattlePass(nullptr, 7); // the player owned the reward
	CashFlow.EarnedFromEncounterComplete({Tokens});
	EXPECT_THAT(Flows(), IsEmpty());
}

TEST(AnalyticEvents, AreCounted)
{
	AnalyticEventLog log(std::make_shared<AnalyticEventLogState>());
	EXPECT_EQ(log.GetLogCountFor("CashFlow"), 0);
	// A name that was never logged counts as 0, and repeats of one name add up: three calls give
	// 3.
	for (int i = 0; i < 3; ++i)
		log.Log("CashFlow");
	EXPECT_EQ(log.GetLogCountFor("CashFlow"), 3);
}
