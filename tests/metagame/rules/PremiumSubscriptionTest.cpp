/*
 * Checks when the premium subscription pays its daily reward and when it is offered to the player.
 * A claim needs the feature switched on, a paying subscriber and a timer that has run out; the
 * tests take these away one at a time. Time moves only through Wait, and the player is made a
 * subscriber by a flag of the test game. The last test covers the offer, which depends on the
 * level, the ads watched and what was already shown that day.
 */
#include "base/records/Json.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/promotions/PremiumSubscriptionConfig.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/core/OfferShowReason.h"
#include "metagame/rules/game/Timer.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/promotions/IPremiumSubscription.h"
#include "metagame/rules/promotions/IPremiumSubscriptionProvider.h"
#include "metagame/rules/promotions/IPremiumSubscriptionService.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

struct PremiumSubscriptions : testing::Test, TestMetagame
{
	PremiumSubscriptions()
	{
		StartNewGame();
		Subscriber.IsPaying = true;
	}

	IPremiumSubscriptionService& Subscription() { return Get<IPremiumSubscriptionService>(); }

	Duration TimeLeft() { return Get<IPremiumSubscriptionProvider>().Get()->DailyRewardTimer().RemainingTime(); }
};

} // namespace

TEST_F(PremiumSubscriptions, PayOnceADay)
{
	EXPECT_FALSE(Subscription().CanClaimDailyReward()) << "the first day has to pass, too";
	Subscription().RefreshDailyRewardTimer();
	// Too early after 19 hours and ready after 19 + 2 = 21, so the timer is shorter than a full
	// day.
	Wait(Duration::FromHours(19));
	std::string before = WriteDocument(State());
	EXPECT_EQ(ErrorOf([&] { Subscription().ClaimDailyReward(); }), "Can't claim daily reward now");
	// A refused claim must leave the saved state as it was, timer included.
	EXPECT_EQ(WriteDocument(State()), before);

	Wait(Duration::FromHours(2));
	int cash = CashInHand(), income = Stats.CumulativeIncome();
	Heard<CashFlowAnalyticSignal> flows(*this);
	EXPECT_EQ(Subscription().ClaimDailyReward().Rarity, Rarity::Epic);
	EXPECT_EQ(CashInHand(), cash + 1000);
	EXPECT_EQ(Stats.CumulativeIncome(), income + 1000);
	ASSERT_EQ(flows.size(), 1u);
	EXPECT_EQ(flows[0].Source, "Subscription");
	EXPECT_FALSE(Subscription().CanClaimDailyReward());
	EXPECT_LT(TimeLeft(), Duration::FromDays(1)) << "who plays at the same hour tomorrow finds it ready";
}

TEST_F(PremiumSubscriptions, PayNobodyElse)
{
	Subscriber.IsPaying = false;
	Subscription().RefreshDailyRewardTimer(); // as earlier versions did for everybody
	Wait(Duration::FromDays(3));
	const int cash = CashInHand();
	// The timer ran out long ago, so it is only the missing payment that stops the claim.
	EXPECT_FALSE(Subscription().CanClaimDailyReward());
	EXPECT_EQ(ErrorOf([&] { Subscription().ClaimDailyReward(); }), "Can't claim daily reward now");

	Subscriber.IsPaying = true;
	// Subscribing pays the first reward at once and starts the timer again, so the next one has to
	// wait.
	Subscription().Subscribe();
	EXPECT_EQ(CashInHand(), cash + 1000);
	EXPECT_FALSE(Subscription().CanClaimDailyReward()) << "that was today's";
	Wait(Duration::FromDays(1));
	EXPECT_TRUE(Subscription().CanClaimDailyReward());
}

TEST_F(PremiumSubscriptions, PayNothingWhileTheyAreOff)
{
	Subscription().RefreshDailyRewardTimer();
	Wait(Duration::FromDays(1));
	Config().GameFeatures->IsPremiumSubscriptionEnabled = false;
	EXPECT_FALSE(Subscription().CanClaimDailyReward());
	int cash = CashInHand();
	Heard<CashFlowAnalyticSignal> flows(*this);
	// While the feature is off, a claim does nothing and doesn't throw, unlike one that comes too
	// early.
	Subscription().ClaimDailyReward();
	// This must not restart the timer either: the reward is due as soon as the feature is on
	// again.
	Subscription().RefreshDailyRewardTimer();
	EXPECT_EQ(CashInHand(), cash);
	EXPECT_THAT(flows, IsEmpty());

	Config().GameFeatures->IsPremiumSubscriptionEnabled = true;
	EXPECT_TRUE(Subscription().CanClaimDailyReward());
	Config().PremiumSubscription->DailyRewardTimerMinutes = 0;
	// With a timer of 0 minutes the next reward would be due right after each claim, so claiming
	// fails and pays nothing.
	EXPECT_NE(ErrorOf([&] { Subscription().ClaimDailyReward(); }), "") << "it would pay without end";
	EXPECT_EQ(CashInHand(), cash);
}

TEST_F(PremiumSubscriptions, AreOfferedAtTheFirstStartOfADayAndAfterSomeAds)
{
	using enum OfferShowReason;
	auto& offer = Get<IPremiumSubscriptionService>();
	// Shows the offer whenever it is due, because only a show that was logged can hold back the
	// next one. Asking twice is therefore not the same as asking once.
	auto isOffered = [&](OfferShowReason reason) {
		const bool isDue = offer.CanShowOffer(reason);
		if (isDue)
			offer.ShowOffer(reason);
		return isDue;
	};
	auto watchAds = [&](int count) {
		for (; count > 0; --count)
			Stats.WatchInterstitialAd(InterstitialPlacementName::AfterLevel);
	};
	EXPECT_FALSE(isOffered(Startup)) << "beginners aren't asked";
	Campaign.Get().SetLevel(8);
	EXPECT_TRUE(isOffered(Startup));
	EXPECT_FALSE(isOffered(Startup));
	EXPECT_FALSE(isOffered(MissionComplete));

	// Three ads aren't enough, the fourth is. The startup offer of the same day doesn't stand in
	// the way.
	watchAds(3);
	EXPECT_FALSE(isOffered(AfterInterstitial));
	watchAds(1);
	EXPECT_TRUE(isOffered(AfterInterstitial));
	watchAds(4);
	EXPECT_FALSE(isOffered(AfterInterstitial)) << "once a day";
	Wait(Duration::FromDays(1));
	watchAds(4);
	EXPECT_TRUE(isOffered(AfterInterstitial));
	// The other way round it does: after the one that followed the ads, startup has to wait for
	// another day.
	EXPECT_FALSE(isOffered(Startup)) << "he has seen it today";

	// A new day would make the startup offer due again, so the refusal comes from the switched-off
	// feature.
	Wait(Duration::FromDays(1));
	Config().GameFeatures->IsPremiumSubscriptionEnabled = false;
	EXPECT_FALSE(isOffered(Startup));
}
