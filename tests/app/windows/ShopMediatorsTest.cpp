/*
 * Buys, watches and collects in the shop, its offers, the daily calendar and the pages of the
 * community, and checks the cash, the screen on top and the events that were reported. The time
 * comes from a clock that stands still until a test sets it, so timers and new days can be checked
 * exactly. Frames have to pass before a view notices a new time or an ad ends. The fixture can
 * also end the game and start it again on the same folder, to see what was saved. Remote values
 * have to be offered before the start, as they are read on the way to the login.
 */
#include "app/testing/IDebugOptionsPanel.h"
#include "engine/canvas/Button.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/frame/FrameLoop.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/phone/AttributionStandIn.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/scene/Scenes.h"
#include "game/ads/IAdsService.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/rewards/ContentPackConfig.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/ShopState.h"
#include "tests/app/GameRuns.h"
#include "tests/ui/LooksRight.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/cash/ResourcesPopupViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/CommunityLinkViewModel.h"
#include "ui/popups/ForceUpdateViewModel.h"
#include "ui/rewards/DailyRewardsPopupView.h"
#include "ui/shop/PromoPremiumOfferView.h"
#include "ui/shop/ShopPopupView.h"
#include "ui/shop/ShopSlots.h"

using namespace rooftop;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

// The game is held by pointer, unlike a plain member, so that a test can end it and start another.
struct ShopMediatorsTest : GameRuns
{
	void Login()
	{
		EXPECT_TRUE(Game->Login());
		Game->Engine.Frames(60); // until he may play
		Game->Get<IUINavigator>()->Show<BattleScreenViewModel>();
		Game->Engine.Frames(1);
		// Forgets the events of the start, so that a test finds just those that it caused itself.
		AttributionStandIn::Current().Asked.clear();
	}

	template<class Model>
	std::shared_ptr<Model> Popup() { return Game->Get<IWindowProvider>()->GetPopup<Model>(true); }

	const std::string& OnTop() { return Game->Get<IViewNavigationTrackingService>()->CurrentViewName(); }

	bool IsPaused() // from the next frame on
	{
		Game->Engine.Frames(1);
		return FrameLoop::Current().Time().TimeScale() == 0;
	}

	static void SetClock(int day, int hour, int minute, int second = 0)
	{
		WallClock::Current().SetUtcNow(DateTime(2026, 3, day, hour, minute, second, DateTimeKind::Universal));
	}

	// The events of which the studio was told meanwhile, of those whose names begin like this.
	static std::vector<std::string> Reported(const std::string& names)
	{
		// A line that begins with this and then OfferShown, up to the next quote, gives OfferShown
		// when asked for "Offer".
		const std::string begin = "TrackEvent product EventName=\"";
		std::vector<std::string> reported;
		// The list is emptied as it is read. Each call thus tells only of the time since the last
		// one, and events with other names are lost to later calls too.
		for (const std::string& line : std::exchange(AttributionStandIn::Current().Asked, {}))
			if (line.starts_with(begin + names))
				reported.push_back(line.substr(begin.size(), line.find('"', begin.size()) - begin.size()));
		return reported;
	}

	// The program ends and is started again, at noon of the same day.
	void Restart()
	{
		// The old game has to be gone before the new one is built. Assigning alone would build the
		// new one first, and for a moment two games would work on the same folder.
		Game.reset();
		Game = std::make_unique<GameRun>(Folder);
		Login();
	}

	// As its content fills it.
	template<class View>
	std::vector<std::string> FaultsOfLook()
	{
		Game->Engine.Frames(2);
		// Gives one text for each fault, so a view that looks right gives an empty list.
		return FindFaultsOfLook(Scenes::Current().FindObject("Canvas")->FindInChildren<View>()->Object());
	}

	// Of the product in the shop that shows this picture.
	static Button& AdButtonOf(const char* picture)
	{
		// The slots are told apart by their picture, not by their place, so the order of the
		// products may change. A picture that isn't there throws, instead of leaving the test with
		// a missing button.
		for (RegularShopSlot* slot : Scenes::Current().FindObject("Canvas")->FindAllInChildren<RegularShopSlot>())
			if (slot->Preview->Sprite == SpriteAssetId(picture))
				return *slot->AdsButton;
		throw InvalidOperationException("The shop doesn't show that.");
	}

	int CashBalance() { return Game->Get<IInventoryService>()->GetCash().Amount.Value(); }

	std::unique_ptr<GameRun> Game = std::make_unique<GameRun>(Folder);
};

// Its categories, and what each product costs.
std::string Print(const ShopPopupViewModel& shop)
{
	std::string text;
	for (const auto& category : shop.Categories)
	{
		text += Format("{0}:", category->CategoryName);
		// An empty cost marks a product that is paid for by watching an ad.
		for (const auto& product : category->Products)
			text += Format(" {0} {1}", product->OfferId, product->Cost.Value().empty() ? "ad" : product->Cost.Value());
		text += "\n";
	}
	return text;
}

// Its days: collected (+), to be collected ([ ]), tomorrow's (( )) and later ones.
std::string Print(const DailyRewardsPopupViewModel& calendar)
{
	std::string text;
	for (const auto& day : calendar.RewardsViewModel.Items)
		switch (day->RewardState.Value())
		{
			case DailyRewardState::Collected: text += Format("+{0} ", day->Day.Value()); break;
			case DailyRewardState::AvailableForCollect: text += Format("[{0}] ", day->Day.Value()); break;
			case DailyRewardState::AvailableNextDay: text += Format("({0}) ", day->Day.Value()); break;
			// Later days are just their number. Each day ends with a space, the last one too,
			// which the expected texts must repeat.
			default: text += Format("{0} ", day->Day.Value());
		}
	return text;
}

} // namespace

TEST_F(ShopMediatorsTest, TheShopShowsWhatThereIsForWhatPrice)
{
	Login();
	auto shop = Popup<ShopPopupViewModel>();
	// Opened by the button of the battle screen rather than directly, because the event has to
	// name the screen that the player came from.
	Game->Get<IWindowProvider>()->GetScreen<BattleScreenViewModel>()->OpenCashShop.Execute();
	EXPECT_EQ(Print(*shop), "Recommendations: StarterPack $2.99 SupplyCrate ad\n"
		"SpecialOffer: RuvedPack $7.99 BattlePass $5.99 SnowSuits $3.99 NoAds $4.99\n"
		"Currency: CashForAd ad CashSmall $0.99 CashMedium $2.49 CashLarge $6.99 CashBag $3.99\n");
	EXPECT_EQ(shop->Categories[0]->Products[0]->Discount, "-50%");
	EXPECT_EQ(shop->Categories[2]->Products[1]->ResourceAmount, 2000);
	EXPECT_THAT(AttributionStandIn::Current().Asked, Contains(HasSubstr(R"("OpenedFrom":"BattleScreenViewMediator")")));
	EXPECT_TRUE(IsPaused());
	EXPECT_THAT(FaultsOfLook<ShopPopupView>(), IsEmpty());
	EXPECT_THAT(Scenes::Current().Find<Canvas>()->Print(), HasSubstr("\"12000 cash\"")) << "of the starter pack";
	shop->Back.Execute();
	EXPECT_FALSE(IsPaused());
	EXPECT_EQ(OnTop(), "BattleScreenViewMediator");

	// The starter pack holds this skin. Once the player owns it, the pack must leave the shop, and
	// the crate moves up to the first place.
	Game->Get<IContentService>()->TryApplyContent(std::make_shared<CharacterSkinContent>(CharacterSkinId("KorvexNight")));
	Game->Get<IGameConfigProvider>()->Get().GameFeatures->IsBattlePassEnabled = false;
	// The products are chosen anew whenever the shop is shown, so the changes above need no
	// restart.
	shop->TryShow.Execute();
	EXPECT_THAT(Print(*shop), HasSubstr("Recommendations: SupplyCrate")) << "nobody buys a skin twice";
	EXPECT_THAT(Print(*shop), Not(HasSubstr("BattlePass"))) << "there is none";
	EXPECT_THAT(Game->LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(ShopMediatorsTest, AnAdPaysForWhatItCosts)
{
	Login();
	Game->Get<IAdsService>()->Initialize();
	Game->Engine.Frames(10);
	auto shop = Popup<ShopPopupViewModel>();
	shop->TryShow.Execute();
	FullScreenAdsStandIn& ads = AdsMediationStandIn::Current().RewardedAds();
	const int cash = CashBalance();
	Button& button = AdButtonOf("Icon_CashForAd");
	// The ad will be broken off before its end, which must pay nothing. The two clicks must also
	// lead to one ad only, so the count is taken before the third click.
	ads.IsLeftEarly = true;
	button.Click();
	button.Click();
	Game->Engine.Frames(70);
	EXPECT_THAT(ads.Asked, Contains(HasSubstr("ShopSkin")).Times(1)) << "a hasty finger";
	EXPECT_EQ(CashBalance(), cash) << "he didn't wait for its end";
	EXPECT_EQ(OnTop(), "ShopPopupViewMediator");
	ads.IsLeftEarly = false;
	button.Click();
	Game->Engine.Frames(10);
	// The ad that was watched to its end pays 250, and the window for claimed cash opens over the
	// shop.
	EXPECT_EQ(CashBalance(), cash + 250);
	EXPECT_EQ(OnTop(), "ClaimCashScreenViewMediator");

	Game->Get<IUINavigator>()->Show<BattleScreenViewModel>();
	Game->Engine.Frames(60);
	// The crate draws its content by rarity. With only the epic choice left, the result is known:
	// a skill, whose window is expected below.
	FindFirst(Game->Get<IGameConfigProvider>()->Get().ContentPackSet, &ContentPackConfig::Id, ContentPackId("SupplyCrate"))
		->DropRaritySet.RemoveAll([](const ContentPackDropRarityConfig& choice) { return choice.Rarity != Rarity::Epic; });
	shop->TryShow.Execute();
	shop->Categories[0]->Products[1]->TryBuy.Execute(OfferId("SupplyCrate"));
	// The shop is left while the ad still runs. The reward and the waiting time have to come all
	// the same.
	shop->Back.Execute();
	Game->Engine.Frames(10);
	EXPECT_THAT(ads.Asked, Contains(HasSubstr("StoreCase")).Times(1));
	// Can be compared exactly, since the clock hasn't moved while the frames passed.
	EXPECT_EQ(Game->Get<IGameStateStorage>()->Get().ShopState->AdRefreshTime, DateTime::Now() + Duration::FromMinutes(30))
		<< "also if he has left the shop meanwhile";
	EXPECT_EQ(OnTop(), "UnlockSkillViewMediator");
	EXPECT_THAT(Game->LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(ShopMediatorsTest, AdsComeOnceThereIsANetwork)
{
	// Set before the login, so that the ads find no network from the very start.
	AdsMediationStandIn::Current().Fails = true;
	Login();
	Game->Get<IAdsService>()->Initialize();
	Game->Engine.Frames(10);
	Popup<ShopPopupViewModel>()->TryShow.Execute();
	Button& button = AdButtonOf("Icon_CashForAd");
	const int cash = CashBalance();
	button.Click();
	Game->Engine.Frames(2);
	EXPECT_THAT(Scenes::Current().Find<Canvas>()->Print(), HasSubstr("No ads right now"));
	AdsMediationStandIn::Current().Fails = false;
	// Nobody starts the ads again: they have to try by themselves, and 360 frames must be enough
	// for it. The same button in the open shop then works.
	Game->Engine.Frames(60 * 6);
	button.Click();
	Game->Engine.Frames(10);
	EXPECT_EQ(CashBalance(), cash + 250);
}

TEST_F(ShopMediatorsTest, TheChestCoolsDown)
{
	Login();
	// Now is noon, so the crate is free again at 13:30.
	Game->Get<IGameStateStorage>()->Get().ShopState->AdRefreshTime = DateTime::Now() + Duration::FromMinutes(90);
	auto shop = Popup<ShopPopupViewModel>();
	shop->TryShow.Execute();
	// The list holds products of a general kind, and only the regular one has a timer. The crate
	// is the second product, after the starter pack.
	const auto chest = std::dynamic_pointer_cast<RegularShopProductViewModel>(shop->Categories[0]->Products[1]);
	EXPECT_TRUE(chest->IsCollected);
	// An hour and a half is left, of which only minutes and seconds are shown: 1:30:00 becomes
	// 30:00.
	EXPECT_EQ(chest->AdsTimer.Value(), "30:00") << "there is no room for hours";
	SetClock(2, 12, 1, 5);
	// The timer follows the clock only from time to time, and 61 frames take it past its next
	// look. At 12:01:05 there are 1:28:55 left, shown as 28:55.
	Game->Engine.Frames(61);
	EXPECT_EQ(chest->AdsTimer.Value(), "28:55");
	SetClock(2, 13, 30);
	Game->Engine.Frames(61);
	EXPECT_FALSE(chest->IsCollected);
}

TEST_F(ShopMediatorsTest, AnOfferShowsItsOwnLook)
{
	Login();
	auto offer = Popup<PromoPremiumOfferViewModel>();
	int hidden = 0;
	Subscription hide = offer->Hide.Subscribe([&] { ++hidden; });
	// Shown without an offer, the window must hide at once and report nothing, or an empty offer
	// would turn up among the events.
	offer->TryShow.Execute();
	EXPECT_EQ(hidden, 1) << "nobody said which one";
	EXPECT_THAT(Reported("Offer"), IsEmpty());

	offer->OfferId = OfferId("BattlePass");
	offer->Reason = OfferShowReason::ArenaComplete;
	offer->TryShow.Execute();
	EXPECT_EQ(offer->Price.Value(), "$5.99");
	EXPECT_EQ(offer->LocalizedTitleKey, LocalizationId("Offer/BattlePass"));
	EXPECT_EQ(offer->DescriptionItems.size(), 2u);
	// An offer is remembered together with the reason for which it was shown.
	EXPECT_TRUE(Game->Get<IOfferService>()->WasShown(offer->OfferId, offer->Reason));
	EXPECT_TRUE(IsPaused());
	EXPECT_THAT(FaultsOfLook<PromoPremiumOfferView>(), IsEmpty());
	offer->Close.Execute();
	EXPECT_FALSE(IsPaused());
	EXPECT_THAT(Reported("Offer"), ElementsAre("OfferShown", "OfferClosed"));
}

TEST_F(ShopMediatorsTest, PlayersOfAnOlderVersionAreSentToTheStore)
{
	// An active demand for a version far above this one, which may be skipped and then rests for
	// 24 hours.
	RemoteValuesStandIn::Current().Offered["config_ForceUpdateConfig"] =
		R"({"IsActive": true, "RequiredUpdateVersion": "99.0", "CampaignLevelRequired": 0, "CanSkip": true, "CooldownHours": 24})";
	// Login can't be used here, because the window stops the start before the login is reached.
	// The game is led to the window by hand and goes on to the login once it is closed.
	StartGame(Game->Engine);
	// The limit keeps a window that doesn't come from holding up the test forever. The checks
	// below would then fail.
	for (int frame = 0; frame < 1000 && OnTop() != "ForceUpdateViewMediator"; ++frame)
		Game->Engine.Frames(1);
	auto update = Popup<ForceUpdateViewModel>();
	EXPECT_TRUE(update->HasCloseButton.Value());
	update->UpdateClick.Execute();
	EXPECT_THAT(DeviceStandIn::Current().Asked, Contains("Open https://rooftop.example/playmarket"));
	EXPECT_TRUE(IsPaused()) << "he may come back without it";
	update->Close.Execute();
	EXPECT_TRUE(RunToLogin(Game->Engine));
	EXPECT_THAT(Reported("ForceUpdate"), ElementsAre("ForceUpdateShown", "ForceUpdateAccepted", "ForceUpdateClosed"));
	update->TryShow.Execute();
	EXPECT_NE(OnTop(), "ForceUpdateViewMediator") << "not again today";
	// A day and a minute after noon of the day before, so the 24 hours are just over.
	SetClock(3, 12, 1);
	update->TryShow.Execute();
	EXPECT_EQ(OnTop(), "ForceUpdateViewMediator");
}

TEST_F(ShopMediatorsTest, TheCalendarPaysDayByDay)
{
	Login();
	auto calendar = Popup<DailyRewardsPopupViewModel>();
	calendar->SelectedDailyRewardSet.Set(DailyRewardSequenceId::Weekly);
	// A day left over from a longer calendar. Opening the weekly one has to remove it, as its
	// seven days would leave the eighth cell standing.
	auto longer = std::make_shared<DailyRewardViewModel>();
	longer->Day.Set(30);
	calendar->RewardsViewModel.Items.Add(longer);
	auto open = [&] {
		calendar->TryShow.Execute();
		return Print(*calendar);
	};
	auto tapOn = [&](int day) {
		// The cells count from 0 and the days from 1. The command gets the cell itself, as it
		// would from a tap on it.
		DailyRewardViewModel& cell = *calendar->RewardsViewModel.Items[day - 1];
		cell.ObtainReward.Execute(cell);
	};
	const int cash = CashBalance();
	EXPECT_EQ(open(), "[1] 2 3 4 5 6 7 ") << "without the days of another calendar";
	EXPECT_TRUE(IsPaused());
	EXPECT_THAT(FaultsOfLook<DailyRewardsPopupView>(), IsEmpty());
	tapOn(1);
	EXPECT_EQ(CashBalance(), cash + 100);
	// Taking the reward also closes the window, so the pause is gone without a call to Close.
	EXPECT_FALSE(IsPaused());
	EXPECT_EQ(open(), "+1 (2) 3 4 5 6 7 ");
	// One second after midnight. The calendar is printed without being opened again, so the open
	// window must notice the new day by itself.
	SetClock(3, 0, 0, 1);
	Game->Engine.Frames(61);
	EXPECT_EQ(Print(*calendar), "+1 [2] 3 4 5 6 7 ") << "a new day begins while he looks";
	EXPECT_TRUE(calendar->IsCollectButtonActive.Value());
	calendar->Close.Execute();
	// The claim and the close after it come from the one tap on day 1, the last two from the
	// second visit.
	EXPECT_THAT(Reported("DailyRewardScreen"), ElementsAre("DailyRewardScreenOpened", "DailyRewardScreenClaimed",
		"DailyRewardScreenClosed", "DailyRewardScreenOpened", "DailyRewardScreenClosed"));

	for (int day = 2; day <= 7; ++day)
	{
		// Day 2 is taken on the 12th, ten days after day 1, and the row still goes on from there:
		// missed days don't send the player back to the start.
		SetClock(day + 10, 9, 0);
		EXPECT_THAT(open(), HasSubstr(Format("[{0}]", day)));
		tapOn(day);
	}
	// Five of the seven days pay cash, 1350 in all. The other two add nothing to the balance.
	EXPECT_EQ(CashBalance(), cash + 100 + 150 + 250 + 350 + 500) << "the other days give something else";
	EXPECT_EQ(open(), "+1 +2 +3 +4 +5 +6 +7 ");
	EXPECT_THAT(Game->LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(ShopMediatorsTest, AnotherLookOfTheCalendarHasAButton)
{
	// Chooses the other look by changing the config from outside, so it has to be there before the
	// game loads it.
	RemoteValuesStandIn::Current().Offered["config_transform_GameConfig"] =
		R"({"Version": "night", "DailyRewardViewSet": {"CurrentViewType": "Variant1"}})";
	Login();
	auto calendar = Popup<DailyRewardsPopupViewModel>();
	calendar->SelectedDailyRewardSet.Set(DailyRewardSequenceId::Weekly);
	calendar->OpeningReason = OpeningReasonType::Manual;
	calendar->TryShow.Execute();
	EXPECT_TRUE(calendar->IsCollectButtonActive.Value());
	EXPECT_THAT(FaultsOfLook<DailyRewardsPopupView>(), IsEmpty());
	DailyRewardViewModel& today = *calendar->RewardsViewModel.Items[0];
	// In this look the day that can be collected is drawn larger than its usual size.
	EXPECT_EQ(today.Transform->LocalScale(), Vector3(1.15f, 1.15f, 1));
	today.ObtainReward.Execute(today);
	// The tap on the day does nothing here: it can still be collected. Only the button below pays.
	EXPECT_EQ(today.RewardState.Value(), DailyRewardState::AvailableForCollect);
	const int cash = CashBalance();
	calendar->ClaimReward.Execute();
	EXPECT_EQ(CashBalance(), cash + 100);
	Game->Engine.Frames(5);
	EXPECT_EQ(OnTop(), "ClaimCashScreenViewMediator") << "he asked for it, so he sees it at once";
}

TEST_F(ShopMediatorsTest, AVisitToOurPagesIsPaidOnceWhateverHappensMeanwhile)
{
	Login();
	Game->Get<IDebugOptionsPanel>()->Use("SetLevel = 7; Set Level");
	Game->Engine.Frames(60);
	const int cash = CashBalance();
	auto links = Popup<CommunityLinkViewModel>();
	links->OfferShowReason = OfferShowReason::MissionComplete;
	links->TryShow.Execute();
	ASSERT_TRUE(IsPaused());
	links->OpenFacebookUrl.Execute();
	EXPECT_THAT(DeviceStandIn::Current().Asked, Contains("Open https://rooftop.example/facebook"));
	// The visit is noted at once, but the thanks appear some frames later, when the player is
	// back, and the cash is paid when he closes them.
	EXPECT_EQ(links->FacebookLinkState.Value(), CommunityLinkState::Visited);
	EXPECT_FALSE(links->IsCollectWrapperEnabled.Value());
	Game->Engine.Frames(20);
	EXPECT_TRUE(links->IsCollectWrapperEnabled.Value());
	links->CloseCollectWrapper.Execute();
	EXPECT_EQ(CashBalance(), cash + 300);
	// The model isn't held here. The reference stays good because the game keeps the model for as
	// long as it runs.
	const Property<int>& counter = Popup<ResourcesPopupViewModel>()->ResourceAmount;
	EXPECT_EQ(counter.Value(), cash) << "it flies there";
	Game->Engine.Frames(240);
	EXPECT_EQ(counter.Value(), cash + 300);
	// Facebook is done but Instagram isn't, so the window stays open and keeps the game paused.
	EXPECT_TRUE(IsPaused()) << "there is another page";

	links->OpenInstagramUrl.Execute();
	EXPECT_EQ(CashBalance(), cash + 300);
	// The model belongs to the game that is about to end and mustn't be held beyond it.
	links = nullptr;
	Restart(); // the phone needed the memory for the browser
	// The thanks for the second page were never closed. The visit was saved when the page was
	// opened, so the next start pays the 300 that were owed, and the start after that adds
	// nothing.
	EXPECT_EQ(CashBalance(), cash + 600);
	Restart();
	EXPECT_EQ(CashBalance(), cash + 600);
	// Both pages have been visited by now, so asking for the window must not make it appear.
	int shown = 0;
	Subscription show = Popup<CommunityLinkViewModel>()->Show.Subscribe([&] { ++shown; });
	Popup<CommunityLinkViewModel>()->TryShow.Execute();
	EXPECT_EQ(shown, 0) << "nothing is left to visit";
}
