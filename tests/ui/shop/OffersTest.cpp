/*
 * Takes the player through windows that sell or give something: offers, the subscriber's daily
 * gift, the cash clock, the community links and an ad. Tests write prices and amounts into a
 * model, some through properties that the view follows at once, others through plain fields that
 * it reads when a command such as SetupVisuals, Refresh or ShowAnimation is executed, so those
 * fields have to be set first. What the views ask for in return is collected in Told, in order of
 * arrival. Two tests also end by expecting an empty log.
 */
#include "base/Log.h"
#include "engine/assets/Assets.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/frame/FrameLoop.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/rendering/Material.h"
#include "tests/ui/LooksRight.h"
#include "tests/ui/popups/PopupFixture.h"
#include "ui/popups/CommunityLinkView.h"
#include "ui/shop/AdsPopupView.h"
#include "ui/shop/InstantMoneyView.h"
#include "ui/shop/PremiumSubscriptionDailyRewardView.h"
#include "ui/shop/PromoOfferViews.h"
#include "ui/shop/PromoPremiumOfferView.h"
#include "ui/widgets/ContentItemView.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct OffersTest : PopupFixture
{
	OffersTest()
	{
		Run.Start();
		Run.Frames(1);
	}

	// The closure keeps the pointer and not a copy of the text, so pass a literal or something
	// that lives as long as the subscription.
	auto Tell(const char* what)
	{
		return [this, what] { Told.push_back(what); };
	}

	// Touches both, and looks at the whole.
	template<class View>
	void CheckOffer(typename View::Model& offer, ActionCommand& buy, const Ref<Button>& buyButton)
	{
		// Close is tapped before Buy, which works because Close alone doesn't hide the window. The
		// offer is hidden at the end, so other checks of the same window belong before this call.
		Run.Frames(2);
		View& view = Find<View>();
		Listening.push_back(offer.Close.Subscribe(Tell("close")));
		Listening.push_back(buy.Subscribe(Tell("buy")));
		Tap(*view.CloseButton);
		Tap(*buyButton);
		// std::exchange empties Told while reading it, so the next offer in the same test starts
		// from an empty list.
		EXPECT_THAT(std::exchange(Told, {}), ElementsAre("close", "buy")) << view.Kind().Name;
		EXPECT_THAT(FindFaultsOfLook(view.Object()), IsEmpty());
		// Set only after the look was checked, so that the look is that of an offer still for
		// sale.
		offer.IsPurchaseProcessing.Set(true);
		EXPECT_TRUE(view.ProcessingIndicator->IsActiveInHierarchy());
		offer.Hide.Execute();
	}

	// Member initialisers run after the base class is built and before the constructor's body, so
	// lines logged by Run.Start are kept as well. Being a reference, it shows later lines without
	// being fetched again.
	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	std::vector<std::string> Told;
};

} // namespace

TEST_F(OffersTest, ShowWhatTheyCost)
{
	auto hero = Make<PromoCharacterOfferViewModel>();
	hero->Price.Set("1 299,99 R$");
	hero->HasDiscount.Set(true);
	hero->Discount.Set("-50%");
	hero->FullPrice.Set("2 599,99 R$");
	hero->TryShow.Execute();
	CheckOffer<PromoCharacterOfferView>(*hero, hero->Buy, Find<PromoCharacterOfferView>().BuyButton);

	auto noAds = Make<PromoNoAdsOfferViewModel>();
	noAds->Price.Set("1 299,99 R$");
	noAds->TryShow.Execute();
	CheckOffer<PromoNoAdsOfferView>(*noAds, noAds->Buy, Find<PromoNoAdsOfferView>().BuyButton);

	auto premium = Make<PromoPremiumOfferViewModel>();
	premium->Price.Set("1 299,99 R$");
	premium->TryShow.Execute();
	const auto& premiumView = Find<PromoPremiumOfferView>();
	// At this point there is neither a template nor a description item, so SetupVisuals has
	// nothing to build and the title stays empty although its key is set.
	premium->LocalizedTitleKey = LocalizationId("Offer/StarterPack");
	premium->SetupVisuals.Execute();
	EXPECT_EQ(premiumView.TitleText->Object().Find<Label>()->Text, "") << "there is nothing to show";
	premium->OfferVisualTemplate = Assets::Current().Get<SceneObject>("StarterPackVisual");
	premium->DescriptionItems = {{.LabelKey = LocalizationId("Offer/StarterPack/Skin"), .BackgroundSize = {420, 72}}};
	// The second setup has to replace the first: each root still holds 1 child and not 2.
	for (int time = 0; time < 2; ++time)
	{
		premium->SetupVisuals.Execute();
		Run.Frames(1);
		EXPECT_EQ(premiumView.RootForDescription->ChildCount(), 1);
		EXPECT_EQ(premiumView.RootForVisual->ChildCount(), 1);
	}
	CheckOffer<PromoPremiumOfferView>(*premium, premium->Buy, premiumView.BuyButton);

	auto subscription = Make<PremiumSubscriptionOfferViewModel>();
	subscription->DailyCashAmount.Set(500);
	subscription->SubscriptionPrice.Set("5 €");
	subscription->PrivacyPolicyUrl.Set("https://rooftop.example/privacy");
	subscription->TryShow.Execute();
	const auto& subscriptionView = Find<PremiumSubscriptionOfferView>();
	EXPECT_EQ(subscriptionView.DailyCashText->Object().Find<Label>()->Text, "500 cash every day");
	EXPECT_EQ(subscriptionView.TryText->Object().Find<Label>()->Text, "For 5 € a month");
	Run.Frames(1);
	// Tapped here because CheckOffer hides the window at its end.
	Tap(*subscriptionView.PrivacyPolicyButton);
	EXPECT_THAT(DeviceStandIn::Current().Asked, ElementsAre("Open https://rooftop.example/privacy"));
	// In this model Subscribe is the purchase command itself. CheckOffer listens to it as it does
	// to Buy in the other offers.
	CheckOffer<PremiumSubscriptionOfferView>(*subscription, subscription->Subscribe, subscriptionView.SubscribeButton);
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(OffersTest, SubscribersGetSomethingEveryDay)
{
	auto gift = Make<PremiumSubscriptionDailyRewardViewModel>();
	gift->TryShow.Execute();
	const auto& view = Find<PremiumSubscriptionDailyRewardView>();
	gift->RewardViewModels.push_back(std::make_shared<PremiumSubscriptionDailyRewardItemViewModel>());
	gift->RewardViewModels[0]->ContentItemViewModel.Amount.Set(500);
	// The view asks for the time left through UpdateTimer, and the test answers in its place.
	// 86399 is one less than 24 * 3600 = 86400, so the timer must read 23:59:59.
	Listening.push_back(gift->UpdateTimer.Subscribe([&] { gift->RefreshTimer.Set(Duration::FromSeconds(86399)); }));
	// Refresh picks up the reward that was added after the window was shown. The second call must
	// not add it again, hence the one card expected below.
	for (int time = 0; time < 2; ++time)
		gift->Refresh.Execute();
	ASSERT_EQ(view.Rewards.Count(), 1);
	EXPECT_EQ(view.Rewards[0].CanvasGroup->Opacity, 0.4f);
	EXPECT_EQ(view.Timer.Text->Text, "23:59:59");
	EXPECT_FALSE(view.CollectButton->Object().IsActive());
	// The reward and the window each have an IsReady of their own. With both set, the card goes
	// from 0.4 to full opacity and the button appears.
	gift->RewardViewModels[0]->IsReady.Set(true);
	gift->IsReady.Set(true);
	EXPECT_EQ(view.Rewards[0].CanvasGroup->Opacity, 1);
	EXPECT_TRUE(view.CollectButton->Object().IsActive());
	FrameLoop::Current().Time().SetTimeScale(0); // as while the window is shown
	Run.Frames(1);
	EXPECT_THAT(FindFaultsOfLook(view.Object()), IsEmpty());
	const ContentItemView& card = *view.Rewards[0].ContentItemView;
	EXPECT_FALSE(card.RewardFront->IsActive()) << "it turns over before his eyes";
	// 20 frames of 0.05 make 1 second. As the time scale is 0, the card can only turn by a clock
	// that ignores it.
	Run.Frames(20, 0.05f);
	EXPECT_TRUE(card.RewardFront->IsActive());
}

TEST_F(OffersTest, TheClockOffersItsCashUntilItsRingIsEmpty)
{
	auto offer = Make<InstantMoneyViewModel>();
	offer->TryShow.Execute();
	offer->CollectRewardTime = 10;
	offer->CashReward = 1500;
	offer->Scale = 1;
	int ends = 0;
	Subscription end = offer->AnimationCompleted.Subscribe([&] { ++ends; });
	// Hiding a clock that isn't up must not count as an end, or `ends` would be 2 after the first
	// run instead of 1.
	offer->HideAnimation.Execute();
	offer->ShowAnimation.Execute();
	// Showing it again while it is up must not take over the new amount.
	offer->CashReward = 7;
	offer->ShowAnimation.Execute();
	const auto& view = Find<InstantMoneyView>();
	EXPECT_EQ(view.CashAmount->Text, "1500") << "it is up already";
	// 100 frames of 0.05 are 5 seconds, half of CollectRewardTime, so half of the ring is left.
	// The tolerance of 0.02 amounts to 0.2 seconds.
	Run.Frames(100, 0.05f);
	EXPECT_NEAR(view.AlarmClockCircle->FillAmount, 0.5f, 0.02f);
	EXPECT_THAT(FindFaultsOfLook(view.Object()), IsEmpty());
	Listening.push_back(offer->TryShowAds.Subscribe(Tell("watch")));
	Tap(*view.WatchButton);
	EXPECT_THAT(Told, ElementsAre("watch"));
	// Six more seconds make 11, past the 10 that were given, so the clock has ended by itself and
	// is gone.
	Run.Frames(120, 0.05f);
	EXPECT_EQ(ends, 1);
	EXPECT_FALSE(view.AlarmClock->Object().IsActive());

	// A clock that is hidden early reports its end too, which makes two.
	offer->ShowAnimation.Execute();
	Run.Frames(5);
	offer->HideAnimation.Execute();
	Run.Frames(60);
	EXPECT_EQ(ends, 2);

	// An ad came while it shook. It stands upright again when it has rung.
	view.AlarmClockBody->SetLocalRotation(Quaternion::FromEuler({0, 0, 7}));
	offer->ShowAnimation.Execute();
	Run.Frames(130);
	EXPECT_NEAR(view.AlarmClockBody->LocalRotation().z, 0, 0.001f);
	EXPECT_THAT(Logged, IsEmpty());
}

TEST_F(OffersTest, VisitedPagesAreMarked)
{
	auto links = Make<CommunityLinkViewModel>();
	links->TryShow.Execute();
	const auto& view = Find<CommunityLinkView>();
	Run.Frames(1);
	EXPECT_THAT(FindFaultsOfLook(view.Object()), IsEmpty());
	// Read before the states change, because the label's text is rewritten once both pages are
	// visited: the same amount then stands between the strike-through tags.
	const std::string amount = view.RewardAmount->Text;
	links->FacebookLinkState.Set(CommunityLinkState::Visited);
	links->InstagramLinkState.Set(CommunityLinkState::Visited);
	EXPECT_EQ(view.RewardAmount->Text, "<b><s>" + amount + "</s></b>");
	EXPECT_FALSE(view.LinkFacebookButton->Object().IsActive());
	links->FacebookLinkState.Set(CommunityLinkState::NotVisited);
	EXPECT_TRUE(view.LinkFacebookButton->Object().IsActive());
	EXPECT_FALSE(view.CollectFacebookButton->IsActive());

	Listening.push_back(links->OpenFacebookUrl.Subscribe(Tell("facebook")));
	Listening.push_back(links->CloseCollectWrapper.Subscribe(Tell("thanks")));
	// Both taps aim at the same place. The first reaches the link button; once the wrapper is
	// enabled, the second tells CloseCollectWrapper and doesn't open the page again.
	Tap(*view.LinkFacebookButton);
	links->IsCollectWrapperEnabled.Set(true);
	Tap(*view.LinkFacebookButton);
	EXPECT_THAT(Told, ElementsAre("facebook", "thanks"));

	// Switched off again so that the wrapper doesn't take the tap meant for the label under
	// "Site".
	links->IsCollectWrapperEnabled.Set(false);
	Tap(*view.Object().FindChild("Site")->Find<Label>());
	EXPECT_THAT(DeviceStandIn::Current().Asked, ElementsAre("Open https://rooftop.example"));
}

TEST_F(OffersTest, AnAdCanBeClosedOnlyAfterAWhile)
{
	auto ad = Make<AdsPopupViewModel>();
	ad->TryShow.Execute();
	Listening.push_back(ad->Close.Subscribe(Tell("close")));
	const auto& view = Find<AdsPopupView>();
	// Told is still empty after the first tap, so the single "close" at the end belongs to the
	// second.
	ad->HideCloseButton.Execute();
	Tap(*view.CloseButton);
	EXPECT_THAT(Told, IsEmpty());
	ad->ShowCloseButton.Execute();
	Tap(*view.CloseButton);
	EXPECT_THAT(Told, ElementsAre("close"));
}
