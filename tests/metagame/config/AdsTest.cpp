/*
 * Gives the ad settings small values and checks what the configuration makes of them: the wait
 * between interstitials, the changes of screens that show one, the turns of the mixer and the
 * rewarded ads that remain in a game without ads. The fixture is itself the provider that
 * Configuration asks, so a test can change Config at any time and the next call sees it. The last
 * test does the same for the cooldown of instant money.
 */
#include "base/Context.h"
#include "base/Errors.h"
#include "metagame/config/ads/AdConfig.h"
#include "metagame/config/ads/AdConfiguration.h"
#include "metagame/config/ads/InstantMoneyConfiguration.h"
#include "metagame/config/ads/InterstitialAvailabilityConfig.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ThrowsMessage;

namespace {

struct Ads : testing::Test, GivenConfig
{
	AdConfiguration Configuration{*this};
};

} // namespace

TEST_F(Ads, WaitAsLongAsTheAgeOfTheSavedGameSays)
{
	struct Case
	{
		std::vector<std::pair<int, int>> Cohorts;
		int Hours, Delay;
	};
	// The last cohort whose hours are reached counts: 23 hours still give 60 seconds, 24 give 30.
	// Before the first cohort its delay counts already, so 5 hours give 45. The list isn't sorted:
	// in the last case 10 hours give 30, though the cohort from 0 hours says 60.
	for (const Case& c : std::initializer_list<Case>{
		{{{0, 60}, {24, 30}, {72, 15}}, 0, 60},
		{{{0, 60}, {24, 30}, {72, 15}}, 23, 60},
		{{{0, 60}, {24, 30}, {72, 15}}, 24, 30},
		{{{0, 60}, {24, 30}, {72, 15}}, 100, 15},
		{{{10, 45}, {20, 20}}, 5, 45},
		{{{24, 30}, {0, 60}}, 10, 30}})
	{
		Config.Ad = Make<AdConfig>();
		for (auto [hours, delay] : c.Cohorts)
			Config.Ad->InterstitialThrottlingCohorts.Add({hours, delay});
		EXPECT_EQ(Configuration.GetInterstitialDelaySeconds(c.Hours), c.Delay) << c.Hours << " hours";
	}
	Config.Ad = Make<AdConfig>();
	EXPECT_THAT([&] { Configuration.GetInterstitialDelaySeconds(1); },
		ThrowsMessage<ConfigurationException>("InterstitialThrottlingCohorts are empty"));
}

TEST_F(Ads, FollowOneChangeOfScreensButNotTheWayBack)
{
	Write(Config.Ad, R"({ "ShowInterstitialOnScreenChange": { "Items": [
		{ "ClosedScreen": "Heroes", "OpenedScreen": "Battle" },
		{ "OpenedScreen": "Shop" }] } })");
	// The opened screen comes first and the closed one second, the other way round than in the
	// settings above.
	EXPECT_TRUE(Configuration.CanShowInterstitialOnScreenChange("Battle", "Heroes"));
	EXPECT_FALSE(Configuration.CanShowInterstitialOnScreenChange("Heroes", "Battle"));
	EXPECT_FALSE(Configuration.CanShowInterstitialOnScreenChange("battle", "Heroes"));
	// An item without ClosedScreen fits when no closed screen is given.
	EXPECT_TRUE(Configuration.CanShowInterstitialOnScreenChange("Shop", {}));
	EXPECT_FALSE(Configuration.CanShowInterstitialOnScreenChange("Shop", ""));
}

TEST_F(Ads, TakeTurnsInTheMixer)
{
	Write(Config.Ad, R"({ "MixerCycle": ["Interstitial", "Interstitial", "Rewarded"] })");
	const AdType turns[] = {AdType::Interstitial, AdType::Interstitial, AdType::Rewarded, AdType::Interstitial};
	for (int count = 0; count < 4; ++count)
		EXPECT_EQ(Configuration.GetMixerAdType(count), turns[count]) << count;
	// A count below 0 doesn't wrap round to the end of the cycle, where Rewarded stands.
	EXPECT_EQ(Configuration.GetMixerAdType(-1), AdType::Interstitial);
	Config.Ad->MixerCycle.Clear();
	EXPECT_THROW(Configuration.GetMixerAdType(0), ArgumentOutOfRangeException);
}

TEST_F(Ads, SomeStayInAGameWithoutAds)
{
	// Neither the two days nor ShowInBattle is written here, so the expectations below are of
	// defaults.
	Write(Config.Ad, R"({ "ExcludeNoAdsRewardedPlacementNames": ["Revive"], "InterstitialAvailability": {} })");
	EXPECT_TRUE(Configuration.IsRewardedExcludedFromNoAds(RewardedPlacementName::Revive));
	EXPECT_FALSE(Configuration.IsRewardedExcludedFromNoAds(RewardedPlacementName::Skill));
	EXPECT_EQ(Configuration.UserLifeToShowInterstitialOnStart(), Duration::FromDays(2));
	EXPECT_TRUE(Configuration.InterstitialAvailability().ShowInBattle);
}

TEST(InstantMoney, ComesAgainAfterATimeWithinItsBounds)
{
	Context context;
	GivenConfig given;
	given.Write(given.Config.InstantMoney, R"({ "MinCooldownTime": 60, "MaxCooldownTime": 90 })");
	InstantMoneyConfiguration money(given);
	float first = money.GetNextCooldownTime(), second = money.GetNextCooldownTime();
	EXPECT_NE(first, second);
	EXPECT_THAT(first, testing::AllOf(testing::Ge(60), testing::Le(90)));
	// With both bounds at 60 one value is left, and getting it shows that the bounds are read at
	// each call.
	given.Config.InstantMoney->MaxCooldownTime = 60;
	EXPECT_EQ(money.GetNextCooldownTime(), 60);
}
