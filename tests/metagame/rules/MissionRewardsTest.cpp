/*
 * Checks what missions pay out and how they are reported when they are completed through the
 * game's services. The fixture starts a new game at level 5, and each test compares cash and
 * character parts with what the player had before. Cash flow signals are collected along the way
 * to see which source each payment names. The expected amounts build on one another, so the order
 * of the calls matters.
 */
#include "metagame/contents/ResourceContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/CharacterParts.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/ICampaignService.h"
#include "metagame/rules/missions/IDazuCampMissionProgressService.h"
#include "metagame/rules/missions/IEncounterProgressService.h"
#include "metagame/rules/missions/ISideMissionProgressService.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

// A game in which missions give parts of Varu.
struct MissionRewards : testing::Test, TestMetagame
{
	MissionRewards()
	{
		StartNewGame();
		Campaign.Get().SetLevel(5);
		// Empties the list of what was told so far; otherwise the signals of the setup would come
		// before those of the test.
		Told();
	}

	int PartsInHand() const { return Wallet.GetCharacterParts(CharacterId::Varu).Amount.Value(); }
};

} // namespace

TEST_F(MissionRewards, ComeFromTheCampaignWhetherTheMissionSucceedsOrNot)
{
	auto& campaign = Get<ICampaignService>();
	Heard<CashFlowAnalyticSignal> flows(*this);
	int cash = CashInHand();

	campaign.CompleteLevel();
	EXPECT_EQ(Told().front(), "CashFlowAnalyticSignal") << "what is earned is reported first";
	EXPECT_EQ(CashInHand(), cash + 150);
	EXPECT_EQ(PartsInHand(), 34);
	ASSERT_EQ(flows.size(), 1u);
	EXPECT_EQ(flows[0].Source + " " + flows[0].Details, "LevelCompleted FirstSteps");

	// The result is only what is added: tripling 150 gives 450, of which 150 was paid already, so
	// 300 is new.
	EXPECT_EQ(campaign.MultiplyLastRegularCashReward(3).Amount.Value(), 300);
	EXPECT_EQ(CashInHand(), cash + 450);

	// A failed level still pays 15 cash (450 + 15 = 465) and another 34 parts, and it moves the
	// campaign on, from 5 to 7 after two levels. Neither the multiplied reward nor this one adds a
	// cash flow signal.
	campaign.FailLevel();
	EXPECT_EQ(CashInHand(), cash + 465);
	EXPECT_EQ(PartsInHand(), 68);
	EXPECT_EQ(flows.size(), 1u);
	EXPECT_EQ(Levels.CurrentLevel(), 7);
	EXPECT_EQ(Session.GetLevelInSession(), 2);
}

TEST_F(MissionRewards, ComeFromTheStreets)
{
	auto& sideMissions = Get<ISideMissionProgressService>();
	auto& encounters = Get<IEncounterProgressService>();
	auto& camps = Get<IDazuCampMissionProgressService>();
	const MissionChainId courier("CourierRun");
	Contents reward = {std::make_shared<ResourceContent>(Make<Cash>(200))};
	Heard<CashFlowAnalyticSignal> flows(*this);
	int cash = CashInHand();

	encounters.ActivateEncounter();
	EXPECT_EQ(encounters.CurrentEncounterActivationId(), 1);
	EXPECT_FALSE(sideMissions.CheckChainIsComplete(courier, 0));
	// The cases run in this order on one game, so Parts is a running total. A true flag adds 34
	// parts and a false one adds none, while the 200 cash is paid either way. Encounters and camps
	// leave the details empty, hence the trailing space in their expected text.
	struct
	{
		const char* Source;
		std::function<void()> Complete;
		int Parts; // so far; they are given on the complete screen
	} cases[] = {
		{"LevelCompleted CourierRun", [&] { sideMissions.CompleteMission(courier, true, reward); }, 34},
		{"LevelCompleted CourierRun", [&] { sideMissions.CompleteMission(courier, false, reward); }, 34},
		{"EncounterCompleted ", [&] { encounters.CompleteEncounter(true, reward); }, 68},
		{"EncounterCompleted ", [&] { encounters.CompleteEncounter(false, reward); }, 68},
		{"DazuCampCompleted ", [&] { camps.CompleteMission(3, reward); }, 68},
	};
	for (const auto& [source, complete, parts] : cases)
	{
		complete();
		// The assignment moves the expected total on by 200 for the next case.
		EXPECT_EQ(CashInHand(), cash += 200);
		EXPECT_EQ(PartsInHand(), parts);
		EXPECT_EQ(flows.back().Source + " " + flows.back().Details, source);
	}
	EXPECT_TRUE(sideMissions.CheckChainIsComplete(courier, 2));
	// Both side missions count, whatever their flag was; the encounters and the camp add nothing
	// to the level.
	EXPECT_EQ(Levels.CurrentCampaignPlusSideLevel(), 5 + 2);

	EXPECT_THAT(camps.CompletedMissions().Items(), ElementsAre(3));
	camps.RestoreAllMissions();
	EXPECT_TRUE(camps.CompletedMissions().IsEmpty());
}
