#include "app/payments/Checkout.h"
#include "engine/phone/AppLife.h"
#include "engine/phone/StoreStandIn.h"
#include "engine/preferences/Preferences.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/config/battlepass/BattlePassSequenceSetConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/shop/OfferConfig.h"
#include "metagame/resources/Cash.h"
#include "metagame/resources/HeroToken.h"
#include "metagame/resources/ResourcePrice.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/player/IPlayerTagsService.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/CampaignProgressState.h"
#include "metagame/state/GameState.h"
#include "metagame/state/InAppPurchaseStatsState.h"
#include "tests/app/SavedRows.h"
#include "tests/app/windows/MenuRuns.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/progress/BattlePassScreenModel.h"
#include "ui/rewards/CharacterObtainedScreenViewModel.h"
#include "ui/shop/PremiumSubscriptionOfferViewModel.h"
#include "ui/shop/PromoCharacterOfferViewModel.h"
#include "ui/shop/PromoNoAdsOfferViewModel.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"
#include "ui/shop/ShopPopupViewModel.h"

// What windows offer for real money is sold in them.

using namespace rooftop;
using testing::Contains;
using testing::IsEmpty;

namespace {

// The order is fixed (cash, tokens, heroes, no ads, pass) because tests compare the whole line.
// Goods that are not owned add nothing, so a surplus shows as clearly as a lack.
std::string Fortune(GameRun& game)
{
	const GameState& state = game.Get<IGameStateStorage>()->Get();
	const auto wallet = game.Get<IInventoryService>();
	const auto heroes = game.Get<ICharacterProvider>();
	std::string all = Format("{0} cash, {1} tokens", wallet->GetCash().Amount.Value(), wallet->GetHeroTokens().Amount.Value());
	for (const char* hero : {"VuvaVor", "Ruved"})
		if (heroes->Get(CharacterId(hero))->IsObtained())
			all += Format(", {0}", hero);
	if (state.IsNoAdsPurchased)
		all += ", no ads";
	if (state.BattlePassState->IsPremiumActivated)
		all += ", premium pass";
	return all;
}

struct CheckoutTest : MenuRuns
{
	// A window that is open, and its button.
	struct Sale
	{
		// IsProcessing and the button belong to the window or to a product in it, so the Sale
		// holds the window for as long as they are used.
		std::shared_ptr<WindowViewModelBase> Window;
		Property<bool>& IsProcessing;
		std::function<void()> Press;
	};

	// Owned is the whole fortune and not just the gain. The cases run in one game, so each line
	// also carries what the earlier ones brought, and moving a case means rewriting the lines
	// around it.
	struct Case
	{
		std::string Product;
		std::string Owned; // afterwards
		std::string Shown; // on top then
		Sale (CheckoutTest::*Open)();
	};

	template<class Model>
	Sale Open(std::shared_ptr<Model> window, ActionCommand& button)
	{
		// TryShow lets the window decide whether it opens, so the level, reason or offer that it
		// goes by must be set before this call.
		window->TryShow.Execute();
		return {window, window->IsPurchaseProcessing, [&button] { button.Execute(); }};
	}

	Sale OpenShop()
	{
		const auto shop = Popup<ShopPopupViewModel>();
		shop->TryShow.Execute();
		// These positions must lead to the offer CashSmall: another test changes that offer's
		// price and reads it back from the same place.
		const auto cash = shop->Categories[2]->Products[1];
		return {shop, cash->IsPurchaseProcessing, [cash] { cash->TryBuy.Execute(cash->OfferId); }};
	}

	Sale OpenHeroOffer()
	{
		const auto offer = Popup<PromoCharacterOfferViewModel>();
		offer->CampaignLevel = 6;
		offer->OfferShowReason = OfferShowReason::MissionComplete;
		return Open(offer, offer->Buy);
	}

	Sale OpenNoAdsOffer()
	{
		const auto offer = Popup<PromoNoAdsOfferViewModel>();
		offer->OfferShowReason.Set(OfferShowReason::Cheats);
		return Open(offer, offer->Buy);
	}

	Sale OpenPremiumOffer()
	{
		const auto offer = Popup<PromoPremiumOfferViewModel>();
		offer->OfferId = OfferId("StarterPack");
		return Open(offer, offer->Buy);
	}

	Sale OpenSubscriptionOffer()
	{
		const auto offer = Popup<PremiumSubscriptionOfferViewModel>();
		offer->OfferShowReason.Set(OfferShowReason::Cheats);
		return Open(offer, offer->Subscribe);
	}

	Sale OpenBattlePass()
	{
		// The pass is sold on a screen that the navigator shows, not in a popup, and it stays open
		// after the purchase.
		const auto screen = Game.Get<IUINavigator>()->Show<BattlePassScreenModel>();
		return {screen, screen->IsPurchaseProcessing, [screen] { screen->Buy.Execute(); }};
	}

	StoreStandIn& Store = StoreStandIn::Current();
};

struct CheckoutRuns : GameRuns
{
	static void Buy(GameRun& game, const char* offer)
	{
		static Property<bool> isProcessing; // as a window that outlives every sale
		game.Get<Checkout>()->Buy(OfferId(offer), isProcessing, [] {});
		// Ten frames are enough for a store without delay to deliver. With a longer delay the
		// payment is still open when they end.
		game.Engine.Frames(10);
	}
};

} // namespace

TEST_F(CheckoutTest, EachWindowSellsWhatItOffers)
{
	Login();
	// Cash adds up over the cases: 100 + 2000 = 2100, then the starter pack's 12000 makes 14100
	// and the subscription's 1000 makes 15100. The hero, no ads and the pass leave it alone.
	const Case cases[] = {
		{"rooftop.cash.small", "2100 cash, 0 tokens",
			"ClaimCashScreenViewMediator", &CheckoutTest::OpenShop},
		{"promo.vuvavor", "2100 cash, 0 tokens, VuvaVor",
			"CharacterObtainedScreenViewMediator", &CheckoutTest::OpenHeroOffer},
		{"rooftop.noads", "2100 cash, 0 tokens, VuvaVor, no ads",
			"BattleScreenViewMediator", &CheckoutTest::OpenNoAdsOffer},
		{"rooftop.starterpack", "14100 cash, 0 tokens, VuvaVor, no ads",
			"UnlockSkinViewMediator", &CheckoutTest::OpenPremiumOffer},
		{"rooftop.premium", "15100 cash, 0 tokens, VuvaVor, no ads",
			"ClaimCashScreenViewMediator", &CheckoutTest::OpenSubscriptionOffer},
		{"rooftop.battlepass", "15100 cash, 0 tokens, VuvaVor, no ads, premium pass",
			"BattlePassViewMediator", &CheckoutTest::OpenBattlePass},
	};
	int sold = 0;
	for (const Case& is : cases)
	{
		SCOPED_TRACE(is.Product);
		const std::string before = Fortune(Game);
		const Sale sale = (this->*is.Open)();
		// The second press comes while the first is still being processed and must be ignored. Two
		// frames then settle the attempt, whether it succeeds or not.
		auto press = [&] {
			sale.Press();
			EXPECT_TRUE(sale.IsProcessing.Value());
			sale.Press(); // a hasty finger
			Game.Engine.Frames(2);
			EXPECT_FALSE(sale.IsProcessing.Value());
		};
		int hidden = 0;
		Subscription hide = sale.Window->Hide.Subscribe([&] { ++hidden; });
		// There are three rounds: the player declines, the store fails, and at last the payment
		// goes through. The first two must leave both the fortune and the window as they were.
		Store.PaymentsLeft = 0; // he turns back
		press();
		Store.PaymentsLeft = 10;
		Store.Fails = true;
		press();
		Store.Fails = false;
		EXPECT_EQ(Fortune(Game), before);
		EXPECT_EQ(hidden, 0) << "he may try again";

		press();
		EXPECT_EQ(Fortune(Game), is.Owned);
		// Only a completed purchase counts, so the number grows by one per case although the
		// button was pressed six times.
		EXPECT_EQ(Game.Get<IGameStateStorage>()->Get().InAppPurchaseStats->Count, ++sold);
		EXPECT_EQ(hidden, is.Product == "rooftop.battlepass" ? 0 : 1);
		// Six presses reach the store as three requests, one for each round.
		EXPECT_THAT(Store.Asked, Contains("Buy " + is.Product).Times(3));
		Game.Engine.Frames(60);
		EXPECT_EQ(OnTop(), is.Shown);
		Popup<CharacterObtainedScreenViewModel>()->Close.Execute();
		for (int screens = 0; screens < 2; ++screens) // he looks at what he has got
		{
			Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
			Game.Engine.Frames(60);
		}
	}
	// The six purchases come to 26.94; declined and failed attempts must add nothing.
	EXPECT_FLOAT_EQ(Game.Get<IGameStateStorage>()->Get().InAppPurchaseStats->TotalUSD, 0.99 + 4.99 * 2 + 2.99 + 6.99 + 5.99);
	EXPECT_TRUE(Game.Get<IPlayerTagsService>()->IsTagActive("IsPayer"));
	EXPECT_THAT(Store.Undelivered(), IsEmpty());
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(CheckoutTest, NobodyBuysTwiceWhatHeOwns)
{
	Login();
	for (auto open : {&CheckoutTest::OpenHeroOffer, &CheckoutTest::OpenSubscriptionOffer})
	{
		(this->*open)().Press();
		Game.Engine.Frames(2);
	}
	const auto hero = Popup<PromoCharacterOfferViewModel>();
	const auto subscription = Popup<PremiumSubscriptionOfferViewModel>();
	subscription->OfferShowReason.Set(OfferShowReason::Startup);
	Game.Get<IGameStateStorage>()->Get().CampaignProgress->CurrentLevel = 12;
	// The list names the base type because the two pointers differ in type and no common one could
	// be deduced.
	for (WindowViewModelBase* offer : std::initializer_list<WindowViewModelBase*>{hero.get(), subscription.get()})
	{
		// Show fires only when TryShow lets the window open, so zero means that the offer held
		// itself back.
		int shown = 0;
		Subscription show = offer->Show.Subscribe([&] { ++shown; });
		offer->TryShow.Execute();
		EXPECT_EQ(shown, 0);
	}
}

TEST_F(CheckoutTest, WhoeverLacksCashForAnOfferSeesWhereThereIsSome)
{
	Login();
	auto& config = Game.Get<IGameConfigProvider>()->Get();
	// The loaded config is changed in place before the shop opens, so that the product shows the
	// new price.
	OfferConfig& offer = *FindFirst(config.OfferSet, &OfferConfig::Id, OfferId("CashSmall"));
	List<Owned<IResource>> resources = Empty;
	resources.Add(Make<Cash>(5000));
	offer.Price = Make<ResourcePrice>(std::move(resources));
	const auto shop = Popup<ShopPopupViewModel>();
	std::string selected;
	Subscription select = shop->SelectCategory.Subscribe([&](const ShopCategoryName& category) { selected = category.View(); });
	const Sale sale = OpenShop();
	EXPECT_EQ(shop->Categories[2]->Products[1]->Cost.Value(), "5000");
	sale.Press();
	Game.Engine.Frames(10);
	// 100 cash can't cover 5000, so nothing is taken or given and the shop turns to the category
	// where cash is sold.
	EXPECT_EQ(selected, "Currency");
	EXPECT_EQ(OnTop(), "ShopPopupViewMediator");
	EXPECT_EQ(Fortune(Game), "100 cash, 0 tokens");
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());

	// Now the same button works: 100 + 5000 - 5000 + 2000 = 2100, with the price taken once and
	// the pack given once.
	Game.Get<IInventoryService>()->AddCash(Cash(5000));
	sale.Press();
	Game.Engine.Frames(10);
	EXPECT_EQ(Fortune(Game), "2100 cash, 0 tokens");
}

// A hero on the premium track can be had at once.
TEST_F(CheckoutTest, TheHeroesScreenSellsTheBattlePassToo)
{
	Login();
	auto& tracks = Game.Get<IGameConfigProvider>()->Get().BattlePassSequenceSetConfig->Items;
	// Only the ids change places, so whoever looks a track up by its id now gets the contents of
	// the other.
	std::swap(tracks[0]->BattlePassSequenceId, tracks[1]->BattlePassSequenceId);
	Game.Get<IGameStateStorage>()->Get().BattlePassState->Experience = 30000;
	const auto screen = Game.Get<IUINavigator>()->Show<SkillsScreenViewModel>();
	Game.Get<IViewCharacterSelectionProvider>()->SelectCharacter(CharacterId("Zuveruzo"));
	PreviewCharacterViewModel& hero = screen->PreviewCharacterViewModel;
	EXPECT_EQ(hero.BattlePassLevelButtonType.Value(), PreviewCharacterBattlePassType::Default);
	EXPECT_EQ(hero.BattlePassPriceText.Value(), "$5.99");
	// The button has to change from Default to Premium by itself, without the hero being selected
	// again.
	hero.BuyBattlePass.Execute();
	EXPECT_TRUE(hero.IsPurchaseProcessing.Value());
	Game.Engine.Frames(2);
	EXPECT_EQ(hero.BattlePassLevelButtonType.Value(), PreviewCharacterBattlePassType::Premium);
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(CheckoutTest, SellsOnWhenItsNotesAreDamaged)
{
	Login();
	// A lone opening brace can't be read as a document; the sale must deliver all the same.
	Preferences::Current().Plain.SetText("StoreSold", "{");
	OpenShop().Press();
	Game.Engine.Frames(2);
	EXPECT_EQ(Fortune(Game), "2100 cash, 0 tokens");
}

TEST_F(CheckoutTest, APlayerWhoLeavesTheShopGetsWhatHePaidFor)
{
	Login();
	// The payment takes 2 seconds. At sixty frames a second it is still open after the first 60
	// frames and done after 150, when the shop has long been left.
	Store.Delay = 2;
	OpenShop().Press();
	Popup<ShopPopupViewModel>()->Back.Execute();
	Game.Engine.Frames(60);
	EXPECT_EQ(Fortune(Game), "100 cash, 0 tokens");
	Game.Engine.Frames(90);
	EXPECT_EQ(Fortune(Game), "2100 cash, 0 tokens");
}

TEST_F(CheckoutTest, WhereNothingIsSoldTheShopStaysClosed)
{
	Login();
	Game.Get<IGameConfigProvider>()->Get().GameFeatures->IsInAppPurchaseEnabled = false;
	Popup<ShopPopupViewModel>()->TryShow.Execute();
	EXPECT_EQ(OnTop(), "BattleScreenViewMediator");
}

TEST_F(CheckoutRuns, OffersOfTheStartWaitForTheStore)
{
	GameRun game(Folder);
	// Set before the login, so that the store is already slow when the game opens it. After 5
	// seconds the offer has not been tried; after 25 it has, exactly once.
	StoreStandIn::Current().Delay = 20;
	ASSERT_TRUE(game.Login());
	int offered = 0;
	const auto offer = game.Get<IWindowProvider>()->GetPopup<PremiumSubscriptionOfferViewModel>(true);
	Subscription tries = offer->TryShow.Subscribe([&] { ++offered; });
	game.Engine.Frames(60 * 5);
	EXPECT_EQ(offered, 0);
	game.Engine.Frames(60 * 20);
	EXPECT_EQ(offered, 1);
}

TEST_F(CheckoutRuns, WhatWasPaidWhenTheGameEndedComesAtTheNextStart)
{
	{
		GameRun game(Folder);
		ASSERT_TRUE(game.Login());
		// The answer to the payment never comes in this run, as when a game ends in the middle of
		// a purchase.
		StoreStandIn::Current().Delay = std::numeric_limits<double>::infinity();
		Buy(game, "CashSmall");
		Buy(game, "NoAds"); // it is busy
		EXPECT_EQ(Fortune(game), "100 cash, 0 tokens");
	}
	// The first start delivers the hanging payment, and the second must not do so again, which
	// would make 4100. No ads is missing both times, so the press on a busy checkout never became
	// a payment.
	for (int start = 0; start < 2; ++start)
	{
		GameRun game(Folder);
		ASSERT_TRUE(game.Login());
		EXPECT_EQ(Fortune(game), "2100 cash, 0 tokens") << "once";
		EXPECT_THAT(game.LoggedAs(LogType::Exception), IsEmpty());
	}
}

// The shop no longer offers them, but the store may still hold such a payment.
TEST_F(CheckoutRuns, WhoPaidForHeroTokensGetsTheBagOfMoney)
{
	{
		GameRun game(Folder);
		ASSERT_TRUE(game.Login());
		// This goes to the store past Checkout, so nothing in this run hands out the goods. The
		// next start finds the payment and gives 10500 cash instead of tokens: 100 + 10500 =
		// 10600.
		const Task<bool> payment = StoreStandIn::Current().Buy("rooftop.herotokens");
		game.Engine.Frames(10);
		EXPECT_EQ(Fortune(game), "100 cash, 0 tokens");
	}
	GameRun game(Folder);
	ASSERT_TRUE(game.Login());
	EXPECT_EQ(Fortune(game), "10600 cash, 0 tokens");
}

TEST_F(CheckoutRuns, WhoPaysAgainBeforeItComesGetsBoth)
{
	{
		GameRun game(Folder);
		ASSERT_TRUE(game.Login());
		StoreStandIn::Current().Delay = std::numeric_limits<double>::infinity();
		Buy(game, "CashSmall");
	}
	GameRun game(Folder);
	StoreStandIn::Current().Fails = true; // no network at the start
	ASSERT_TRUE(game.Login());
	EXPECT_EQ(Fortune(game), "100 cash, 0 tokens");
	StoreStandIn::Current().Fails = false;
	// The new payment and the one from the first run are both honoured: 100 + 2000 + 2000 = 4100.
	Buy(game, "CashSmall");
	EXPECT_EQ(Fortune(game), "4100 cash, 0 tokens");
}

TEST_F(CheckoutRuns, NobodyPaysTwiceForWhatIsBoughtOnce)
{
	{
		GameRun game(Folder);
		ASSERT_TRUE(game.Login());
		StoreStandIn::Current().Delay = std::numeric_limits<double>::infinity();
		Buy(game, "NoAds");
	}
	GameRun game(Folder);
	StoreStandIn::Current().Fails = true;
	ASSERT_TRUE(game.Login());
	StoreStandIn::Current().Fails = false;
	// No further payment can succeed, so the goods can only come from the one made in the first
	// run.
	StoreStandIn::Current().PaymentsLeft = 0;
	Buy(game, "NoAds"); // it is still on offer
	EXPECT_EQ(Fortune(game), "100 cash, 0 tokens, no ads");
}

TEST_F(CheckoutRuns, WhatWasPaidComesWhenTheNetworkIsBack)
{
	{
		GameRun game(Folder);
		ASSERT_TRUE(game.Login());
		StoreStandIn::Current().Delay = std::numeric_limits<double>::infinity();
		Buy(game, "CashSmall");
	}
	GameRun game(Folder);
	StoreStandIn::Current().Fails = true;
	ASSERT_TRUE(game.Login());
	// No button is pressed in this run. Twelve seconds of failures must not end the attempts, and
	// within 6 seconds of the store's recovery the game has asked again by itself.
	game.Engine.Frames(60 * 12);
	EXPECT_EQ(Fortune(game), "100 cash, 0 tokens");
	StoreStandIn::Current().Fails = false;
	game.Engine.Frames(60 * 6);
	EXPECT_EQ(Fortune(game), "2100 cash, 0 tokens");
}

TEST_F(CheckoutRuns, WhatIsBoughtWhileTheStoreOpensComesOnce)
{
	GameRun game(Folder);
	StoreStandIn::Current().Delay = 20;
	ASSERT_TRUE(game.Login());
	Buy(game, "CashSmall");
	// Forty seconds cover both the slow opening and the purchase. If the payment were delivered
	// once as bought and once more as left over, there would be 4100.
	game.Engine.Frames(60 * 40);
	EXPECT_EQ(Fortune(game), "2100 cash, 0 tokens");
}

// A phone may end a game that it has put aside at any moment, also between the goods and the note that they came.
TEST_F(CheckoutRuns, WhatIsPaidWhileTheGameIsPutAsideComesWhenItGoesOn)
{
	GameRun game(Folder);
	ASSERT_TRUE(game.Login());
	StoreStandIn::Current().Delay = 1;
	Buy(game, "CashSmall");
	// The payment is due after 1 second, while the game has no focus, and 2 seconds pass without
	// any goods. One frame after the focus returns they are there.
	AppLife::Current().SetFocused(false);
	game.Engine.Frames(60 * 2);
	EXPECT_EQ(Fortune(game), "100 cash, 0 tokens");
	AppLife::Current().SetFocused(true);
	game.Engine.Frames(1);
	EXPECT_EQ(Fortune(game), "2100 cash, 0 tokens");
}

TEST_F(CheckoutRuns, WhatCostsAnAdIsntGivenWithoutOne)
{
	GameRun game(Folder);
	ASSERT_TRUE(game.Login());
	// The price of this offer is an ad and none has been watched, so the cash stays at 100.
	Buy(game, "CashForAd");
	EXPECT_EQ(Fortune(game), "100 cash, 0 tokens");
}

TEST_F(CheckoutRuns, WhatWasBoughtOutlivesADamagedGame)
{
	{
		GameRun game(Folder);
		ASSERT_TRUE(game.Login());
		Buy(game, "CashSmall");
		Buy(game, "NoAds");
	}
	// Both goods must survive the loss of the saved state: 2100 is the starting 100 and the pack's
	// 2000, so a game that began from nothing would show 100.
	SavedRows(Folder).Damage("GameState%");
	GameRun game(Folder);
	ASSERT_TRUE(game.Login());
	EXPECT_EQ(Fortune(game), "2100 cash, 0 tokens, no ads");
}
