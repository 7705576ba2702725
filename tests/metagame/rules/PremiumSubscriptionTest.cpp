#include "base/records/Json.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/promotions/PremiumSubscriptionConfig.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/rules/analytics/AnalyticSignals.h"
#include "metagame/rules/game/Timer.h"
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
	}

	IPremiumSubscriptionService& Subscription() { return Get<IPremiumSubscriptionService>(); }

	Duration TimeLeft() { return Get<IPremiumSubscriptionProvider>().Get()->DailyRewardTimer().RemainingTime(); }
};

} // namespace

TEST_F(PremiumSubscriptions, PayOnceADay)
{
	EXPECT_FALSE(Subscription().CanClaimDailyReward()) << "the first day has to pass, too";
	Subscription().RefreshDailyRewardTimer();
	Wait(Duration::FromHours(23));
	std::string before = WriteDocument(State());
	EXPECT_EQ(ErrorOf([&] { Subscription().ClaimDailyReward(); }), "Can't claim daily reward now");
	EXPECT_EQ(WriteDocument(State()), before);

	Wait(Duration::FromHours(3));
	int cash = CashInHand(), income = Stats.CumulativeIncome();
	Heard<CashFlowAnalyticSignal> flows(*this);
	EXPECT_EQ(Subscription().ClaimDailyReward().Rarity, Rarity::Epic);
	EXPECT_EQ(CashInHand(), cash + 1000);
	EXPECT_EQ(Stats.CumulativeIncome(), income + 1000);
	ASSERT_EQ(flows.size(), 1u);
	EXPECT_EQ(flows[0].Source, "Subscription");
	EXPECT_FALSE(Subscription().CanClaimDailyReward());
	EXPECT_EQ(TimeLeft(), Duration::FromDays(1));
}

TEST_F(PremiumSubscriptions, PayNothingWhileTheyAreOff)
{
	Subscription().RefreshDailyRewardTimer();
	Wait(Duration::FromDays(1));
	Config().GameFeatures->IsPremiumSubscriptionEnabled = false;
	EXPECT_FALSE(Subscription().CanClaimDailyReward());
	int cash = CashInHand();
	Heard<CashFlowAnalyticSignal> flows(*this);
	Subscription().ClaimDailyReward();
	Subscription().RefreshDailyRewardTimer();
	EXPECT_EQ(CashInHand(), cash);
	EXPECT_THAT(flows, IsEmpty());

	Config().GameFeatures->IsPremiumSubscriptionEnabled = true;
	EXPECT_TRUE(Subscription().CanClaimDailyReward());
	Config().PremiumSubscription->DailyRewardTimerMinutes = 0;
	EXPECT_NE(ErrorOf([&] { Subscription().ClaimDailyReward(); }), "") << "it would pay without end";
	EXPECT_EQ(CashInHand(), cash);
}
