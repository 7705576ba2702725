/*
 * Checks how reward calendars and their views are picked from configuration text. Each test fills
 * its own GivenConfig and passes it as the provider, so a lookup sees what the test has changed in
 * it since.
 */
#include "base/Errors.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfig.h"
#include "metagame/config/dailyrewards/DailyRewardSequenceConfiguration.h"
#include "metagame/config/dailyrewards/DailyRewardViewConfiguration.h"
#include "metagame/config/dailyrewards/DailyRewardViewSetConfig.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::ThrowsMessage;

TEST(DailyRewards, AreFoundByCalendar)
{
	GivenConfig given;
	given.Write(given.Config.DailyRewardSequenceSet, R"([
		{ "DailyRewardSequenceId": "Weekly", "DailyRewardSet": [{ "Day": 1 }] },
		{ "DailyRewardSequenceId": "Weekly" }])");
	DailyRewardSequenceConfiguration calendars(given);
	const DailyRewardSequenceId weekly = DailyRewardSequenceId::Weekly;

	EXPECT_EQ(calendars.Get(weekly).DailyRewardSet.Count(), 1);
	// Weekly stands twice on purpose: Get answers with the first entry, the one that has a day,
	// while the list of ids keeps the duplicate.
	EXPECT_THAT(calendars.GetAllDailyRewardIds(), ElementsAre(weekly, weekly));
	EXPECT_THAT([&] { calendars.Get(DailyRewardSequenceId("Yearly")); },
		ThrowsMessage<ConfigurationException>("Can't find DailyRewardSequenceConfig for DailyRewardId Yearly"));
	EXPECT_THROW(calendars.Get(DailyRewardSequenceId()), ArgumentNullException);

	EXPECT_FALSE(calendars.GetCheatConfig().UseCustomDelay);
	// The setting is written through the returned reference, and the next call must show it.
	calendars.GetCheatConfig().DailyRewardTimerMinutes = 1;
	EXPECT_EQ(calendars.GetCheatConfig().DailyRewardTimerMinutes, 1);
}

TEST(DailyRewards, LookLikeTheCurrentView)
{
	GivenConfig given;
	given.Write(given.Config.DailyRewardViewSet, R"({ "CurrentViewType": "Variant2", "Items": [
		{ "Type": "Default", "BackgroundSprite": "Blue" },
		{ "Type": "Variant2", "BackgroundSprite": "Gold" },
		{ "Type": "Variant2", "BackgroundSprite": "Red" }] })");
	DailyRewardViewConfiguration views(given);

	// The Default entry is passed over although it comes first, and of the two Variant2 entries
	// the earlier one wins.
	EXPECT_EQ(views.Get().BackgroundSprite, SpriteAssetId("Gold"));
	// No entry has Variant1, and the lookup throws instead of falling back to Default.
	given.Config.DailyRewardViewSet->CurrentViewType = DailyRewardViewType::Variant1;
	EXPECT_THAT([&] { views.Get(); },
		ThrowsMessage<ConfigurationException>("Can't find DailyRewardViewConfig for Type Variant1"));
}
