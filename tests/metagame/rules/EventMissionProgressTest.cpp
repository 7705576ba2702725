/*
 * Completes event missions in a started game and compares what the event set promises with what
 * the progress service gives. The service changes the saved count of an event, and the set,
 * fetched anew by Set(), derives the next rewards and the notification from it. Availability
 * depends on the campaign level and on the event's own switch in the config.
 */
#include "metagame/config/missions/EventMissionSetConfig.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/info/ITextNotificationViewInfo.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/EventMissionSet.h"
#include "metagame/rules/missions/IEventMissionProgressService.h"
#include "metagame/rules/missions/IEventMissionSetProvider.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// The picnic isn't in the config; it stands for an event the game doesn't know.
const EventMissionId hunt("HalloweenHunt"), heist("WinterHeist"), picnic("SummerPicnic");

struct EventMissionProgress : testing::Test, TestMetagame
{
	EventMissionProgress()
	{
		StartNewGame();
		Told();
	}

	EventMissionSet Set() { return Get<IEventMissionSetProvider>().Get(); }
	IEventMissionProgressService& Progress() { return Get<IEventMissionProgressService>(); }
};

} // namespace

TEST_F(EventMissionProgress, WaitsForTheSeasonAndForTheCampaign)
{
	Campaign.Get().SetLevel(6);
	EXPECT_THAT(Progress().GetAvailableMissions(), IsEmpty());
	Campaign.Get().SetLevel(7);
	EXPECT_THAT(Progress().GetAvailableMissions(), ElementsAre(heist));
	// The first configured event is the hunt, and it is listed before the heist, in the order of
	// the config.
	Config().EventMissionSet->Items[0]->IsEnabled = true;
	EXPECT_THAT(Progress().GetAvailableMissions(), ElementsAre(hunt, heist));
}

TEST_F(EventMissionProgress, GivesWhatItPromised)
{
	Heard<CashFlowAnalyticSignal> flows(*this);
	int cash = CashInHand();
	// Four times 250 and once 500 make the 6 * 250 expected below.
	for (int level = 1; level <= 5; ++level) // the third gives twice as much
	{
		// Has to be asked before completing, since completing moves the event on to its next
		// reward.
		Contents promised = Set().GetNextRewards(heist);
		Contents given = Progress().CompleteMission(heist);
		ASSERT_EQ(given.size(), 1u);
		EXPECT_TRUE(given[0]->IsMatch(*promised[0]));
	}
	EXPECT_EQ(CashInHand(), cash + 6 * 250);
	ASSERT_EQ(flows.size(), 5u);
	EXPECT_EQ(flows[0].Source, "WinterHeistEventMissionCompleted");
	EXPECT_EQ(Set().GetNotificationViewInfo(heist)->NotificationLocalizationId,
		LocalizationId("Notification/WinterHeistFinale"));

	// The sixth completion gives the skin, and after it there is no further notification.
	Progress().CompleteMission(heist);
	EXPECT_TRUE(Rewards.HasUniqueContent(CharacterSkinContent(CharacterSkinId("ZuveruzoMidnight"))));
	EXPECT_EQ(Set().GetNotificationViewInfo(heist), nullptr);
	EXPECT_EQ(Set().GetCompletedMissionsCount(hunt), 0);
}

TEST_F(EventMissionProgress, StartsOverForTesters)
{
	Progress().SetLevelByCheat(heist, 5);
	EXPECT_EQ(Set().GetCompletedMissionsCount(heist), 5);
	Progress().ResetMission(heist);
	EXPECT_EQ(Set().GetCompletedMissionsCount(heist), 0);
	// An unknown event is no error here, and the call still saves, which makes the third "Save".
	Progress().SetLevelByCheat(picnic, 5);
	EXPECT_THAT(Told(), ElementsAre("Save", "Save", "Save"));
}

TEST_F(EventMissionProgress, IsOnlyMadeInKnownEvents)
{
	EXPECT_FALSE(Set().IsEventMissionAvailable(picnic, 20));
	// Refused before anything is saved, unlike the cheat.
	EXPECT_EQ(ErrorOf([&] { Progress().CompleteMission(picnic); }),
		"Current event mission SummerPicnic does not exists");
	EXPECT_THAT(Told(), IsEmpty());
}
