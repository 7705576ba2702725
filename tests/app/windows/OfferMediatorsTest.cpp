/*
 * Checks in the running game when the offers for a hero, for no ads and for the subscription show
 * or refuse, and how a subscriber collects the daily reward. A test sets the conditions in the
 * rules, executes commands on the popup's view model and looks at the pause, the prices, the cash
 * and the events reported to the studio. Reading the reports empties their log, so each check
 * covers only what came since the last one.
 */
#include "metagame/resources/Cash.h"
#include "metagame/rules/missions/CampaignProgress.h"
#include "metagame/rules/missions/ICampaignProgressProvider.h"
#include "metagame/rules/player/IInternalStatsProvider.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "tests/app/windows/MenuRuns.h"
#include "ui/badges/IVisualNotificationsService.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/shop/PremiumSubscriptionDailyRewardViewModel.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"
#include "ui/shop/PromoCharacterOfferViewModel.h"
#include "ui/shop/PromoNoAdsOfferViewModel.h"

using namespace rooftop;
using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct OfferMediatorsTest : MenuRuns
{
	// Writes the level straight into the campaign progress; no mission is played for it.
	void ReachLevel(int level) { Game.Get<ICampaignProgressProvider>()->Get().SetLevel(level); }

	void WatchAds(int count)
	{
		for (int i = 0; i < count; ++i)
			Game.Get<IInternalStatsProvider>()->WatchInterstitialAd(InterstitialPlacementName::AfterLevel);
	}

	// A refusal still raises Hide, exactly once, because a caller may be waiting for the window to
	// end. The game isn't paused and nothing is reported.
	void ExpectRefused(WindowViewModelBase& offer)
	{
		int hidden = 0;
		Subscription hide = offer.Hide.Subscribe([&] { ++hidden; });
		offer.TryShow.Execute();
		EXPECT_EQ(hidden, 1) << "so that whoever waits goes on";
		EXPECT_FALSE(IsPaused());
		EXPECT_THAT(Reported("Offer"), IsEmpty());
	}

	template<class Offer>
	void ExpectShown(Offer& offer, const std::string& id, const std::string& reason)
	{
		offer.TryShow.Execute();
		EXPECT_TRUE(IsPaused());
		// The second request must change nothing: the pause stays, and the list below has room for
		// a single OfferShown.
		offer.TryShow.Execute();
		EXPECT_TRUE(IsPaused()) << "who asks again doesn't close it under the player's finger";
		offer.Close.Execute();
		EXPECT_FALSE(IsPaused());
		// Both events must carry the same offer and the same reason.
		const auto told = AllOf(HasSubstr("\"OfferId\":\"" + id + "\""), HasSubstr("\"Reason\":\"" + reason + "\""));
		EXPECT_THAT(Reported("Offer"), ElementsAre(AllOf(HasSubstr("OfferShown"), told), AllOf(HasSubstr("OfferClosed"), told)));
	}
};

} // namespace

TEST_F(OfferMediatorsTest, OffersDecideThemselvesWhetherTheyShow)
{
	Login();
	auto hero = Popup<PromoCharacterOfferViewModel>();
	// This offer goes by the level written into its model, not by the campaign progress, which is
	// still at the first mission. 11 is too low and 12 is enough.
	hero->CampaignLevel = 11;
	hero->OfferShowReason = OfferShowReason::MissionComplete;
	ExpectRefused(*hero);
	hero->CampaignLevel = 12;
	ExpectShown(*hero, "RuvedPack", "MissionComplete");
	EXPECT_EQ(hero->Price.Value(), "$7.99");
	EXPECT_EQ(hero->HeroSprite.Value(), SpriteAssetId("Icon_RuvedPromo"));

	auto noAds = Popup<PromoNoAdsOfferViewModel>();
	noAds->OfferShowReason.Set(OfferShowReason::AfterInterstitial);
	// Level 12 alone isn't enough here; three watched ads are needed as well.
	ReachLevel(12);
	ExpectRefused(*noAds);
	WatchAds(3);
	ExpectShown(*noAds, "NoAds", "AfterInterstitial");
	EXPECT_EQ(noAds->Price.Value(), "$4.99");
	// Having just been shown, the offer refuses although level and ads are unchanged.
	ExpectRefused(*noAds);

	auto subscription = Popup<PremiumSubscriptionOfferViewModel>();
	ReachLevel(1);
	ExpectRefused(*subscription);
	ReachLevel(12);
	// No reason was set on this model, and the report says Startup.
	ExpectShown(*subscription, "PremiumSubscription", "Startup");
	EXPECT_EQ(subscription->DailyCashAmount.Value(), 1000);
	EXPECT_EQ(subscription->SubscriptionPrice.Value(), "$6.99");
	ExpectRefused(*subscription);
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(OfferMediatorsTest, SubscribersCollectTheirRewardOnceADay)
{
	Login();
	const Property<bool>& hasButton =
		Game.Get<IWindowProvider>()->GetScreen<BattleScreenViewModel>()->SubscriptionRewardViewModel.IsActive;
	EXPECT_FALSE(hasButton.Value());
	const auto offer = Popup<PremiumSubscriptionOfferViewModel>();
	offer->OfferShowReason.Set(OfferShowReason::Cheats);
	offer->TryShow.Execute();
	offer->Subscribe.Execute();
	Game.Engine.Frames(60);
	Game.Get<IUINavigator>()->Show<BattleScreenViewModel>(); // he has seen his first one
	Game.Engine.Frames(60);
	EXPECT_TRUE(hasButton.Value());

	auto reward = Popup<PremiumSubscriptionDailyRewardViewModel>();
	const Property<int>& cash = Game.Get<IInventoryService>()->GetCash().Amount;
	const int before = cash.Value();
	// Reads the count anew at each call, so it can be checked after the window is left.
	auto badge = [&] { return Game.Get<IVisualNotificationsService>()->GetAmount("SubscriptionDailyRewardUpdate").Value(); };

	Game.Get<IUINavigator>()->Show(reward);
	EXPECT_TRUE(IsPaused());
	EXPECT_FALSE(reward->IsReady.Value()) << "the next one comes tomorrow";
	// Collecting too early must pay nothing.
	reward->Collect.Execute();
	EXPECT_EQ(cash.Value(), before);

	WallClock::Current().SetUtcNow(DateTime(2026, 3, 3, 12, 1, 0, DateTimeKind::Universal));
	// One frame more than a second, as 60 frames make one. The window holds the game paused
	// meanwhile, so the look at the clock goes on during a pause.
	Game.Engine.Frames(61);
	ASSERT_TRUE(reward->IsReady.Value()) << "it looks every second";
	EXPECT_EQ(reward->RewardViewModels.front()->ContentItemViewModel.Amount.Value(), 1000);
	reward->Collect.Execute();
	// The first collection ends the readiness, so the second adds nothing: 1000 in all, not 2000.
	reward->Collect.Execute();
	EXPECT_EQ(cash.Value(), before + 1000);
	EXPECT_FALSE(reward->IsReady.Value());

	// Set by hand, so that the 0 below can only come from leaving the window.
	Game.Get<IVisualNotificationsService>()->SetAmount("SubscriptionDailyRewardUpdate", 1);
	reward->Back.Execute();
	EXPECT_EQ(badge(), 0);
	EXPECT_EQ(OnTop(), "BattleScreenViewMediator");
	EXPECT_FALSE(IsPaused());
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}
