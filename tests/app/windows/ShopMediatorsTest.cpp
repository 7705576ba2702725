#include "engine/frame/FrameLoop.h"
#include "engine/phone/AttributionStandIn.h"
#include "engine/phone/DeviceStandIn.h"
#include "metagame/contents/CharacterSkinContent.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/shop/IOfferService.h"
#include "metagame/state/GameState.h"
#include "metagame/state/ShopState.h"
#include "tests/app/GameRuns.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/ForceUpdateViewModel.h"
#include "ui/popups/NewFeatureUpdatePopupViewModel.h"
#include "ui/shop/PromoPremiumOfferViewModel.h"
#include "ui/shop/ShopPopupViewModel.h"

using namespace rooftop;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

namespace {

struct ShopMediatorsTest : GameRuns
{
	void Login()
	{
		FrameLoop::Current().Time().SetRealTime(0);
		EXPECT_TRUE(Game.Login());
		Game.Engine.Frames(2);
		Game.Get<IUINavigator>()->Show<BattleScreenViewModel>();
		Game.Engine.Frames(1);
		AttributionStandIn::Current().Asked.clear();
	}

	template<class Model>
	std::shared_ptr<Model> Popup() { return Game.Get<IWindowProvider>()->GetPopup<Model>(true); }

	const std::string& OnTop() { return Game.Get<IViewNavigationTrackingService>()->CurrentViewName(); }

	bool IsPaused() // from the next frame on
	{
		Game.Engine.Frames(1);
		return FrameLoop::Current().Time().TimeScale() == 0;
	}

	static void SetClock(int day, int hour, int minute, int second = 0)
	{
		WallClock::Current().SetUtcNow(DateTime(2026, 3, day, hour, minute, second, DateTimeKind::Universal));
	}

	// The events of which the studio was told meanwhile, of those whose names begin like this.
	static std::vector<std::string> Reported(const std::string& names)
	{
		const std::string begin = "TrackEvent product EventName=\"";
		std::vector<std::string> reported;
		for (const std::string& line : std::exchange(AttributionStandIn::Current().Asked, {}))
			if (line.starts_with(begin + names))
				reported.push_back(line.substr(begin.size(), line.find('"', begin.size()) - begin.size()));
		return reported;
	}

	GameRun Game{Folder};
};

// Its categories, and what each product costs.
std::string Print(const ShopPopupViewModel& shop)
{
	std::string text;
	for (const auto& category : shop.Categories)
	{
		text += Format("{0}:", category->CategoryName);
		for (const auto& product : category->Products)
			text += Format(" {0} {1}", product->OfferId, product->Cost.Value().empty() ? "ad" : product->Cost.Value());
		text += "\n";
	}
	return text;
}

} // namespace

TEST_F(ShopMediatorsTest, TheShopShowsWhatThereIsForWhatPrice)
{
	Login();
	auto shop = Popup<ShopPopupViewModel>();
	Game.Get<IWindowProvider>()->GetScreen<BattleScreenViewModel>()->OpenCashShop.Execute();
	EXPECT_EQ(Print(*shop), "Recommendations: StarterPack $2.99 SupplyCrate ad\n"
		"SpecialOffer: RuvedPack $7.99 BattlePass $5.99 NoAds $4.99\n"
		"Currency: CashForAd ad CashSmall $0.99 CashMedium $2.49 CashLarge $6.99 HeroTokens $3.99\n");
	EXPECT_EQ(shop->Categories[0]->Products[0]->Discount, "-50%");
	EXPECT_EQ(shop->Categories[2]->Products[1]->ResourceAmount, 2000);
	EXPECT_THAT(AttributionStandIn::Current().Asked, Contains(HasSubstr(R"("OpenedFrom":"BattleScreenViewMediator")")));
	EXPECT_TRUE(IsPaused());
	shop->Back.Execute();
	EXPECT_FALSE(IsPaused());
	EXPECT_EQ(OnTop(), "BattleScreenViewMediator");

	Game.Get<IContentService>()->TryApplyContent(std::make_shared<CharacterSkinContent>(CharacterSkinId("KorvexNight")));
	shop->TryShow.Execute();
	EXPECT_THAT(Print(*shop), HasSubstr("Recommendations: SupplyCrate")) << "nobody buys a skin twice";
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(ShopMediatorsTest, TheChestCoolsDown)
{
	Login();
	Game.Get<IGameStateStorage>()->Get().ShopState->AdRefreshTime = DateTime::Now() + Duration::FromMinutes(90);
	auto shop = Popup<ShopPopupViewModel>();
	shop->TryShow.Execute();
	const auto chest = std::dynamic_pointer_cast<RegularShopProductViewModel>(shop->Categories[0]->Products[1]);
	EXPECT_TRUE(chest->IsCollected);
	EXPECT_EQ(chest->AdsTimer.Value(), "30:00") << "without the hours";
	SetClock(2, 12, 1, 5);
	Game.Engine.Frames(61);
	EXPECT_EQ(chest->AdsTimer.Value(), "28:55");
	SetClock(2, 13, 30);
	Game.Engine.Frames(61);
	EXPECT_FALSE(chest->IsCollected);
}

TEST_F(ShopMediatorsTest, AnOfferShowsItsOwnLook)
{
	Login();
	auto offer = Popup<PromoPremiumOfferViewModel>();
	int hidden = 0;
	Subscription hide = offer->Hide.Subscribe([&] { ++hidden; });
	offer->TryShow.Execute();
	EXPECT_EQ(hidden, 1) << "nobody said which one";
	EXPECT_THAT(Reported("Offer"), IsEmpty());

	offer->OfferId = OfferId("BattlePass");
	offer->Reason = OfferShowReason::ArenaComplete;
	offer->TryShow.Execute();
	EXPECT_EQ(offer->Price.Value(), "$5.99");
	EXPECT_EQ(offer->LocalizedTitleKey, LocalizationId("Offer/BattlePass"));
	EXPECT_EQ(offer->DescriptionItems.size(), 2u);
	EXPECT_TRUE(Game.Get<IOfferService>()->WasShown(offer->OfferId, offer->Reason));
	EXPECT_TRUE(IsPaused());
	offer->Close.Execute();
	EXPECT_FALSE(IsPaused());
	EXPECT_THAT(Reported("Offer"), ElementsAre("OfferShown", "OfferClosed"));
}

TEST_F(ShopMediatorsTest, PlayersOfAnOlderVersionAreSentToTheStore)
{
	RemoteValuesStandIn::Current().Offered["config_ForceUpdateConfig"] =
		R"({"IsActive": true, "RequiredUpdateVersion": "99.0", "CampaignLevelRequired": 0, "CanSkip": true, "CooldownHours": 24})";
	Login();
	auto update = Popup<ForceUpdateViewModel>();
	update->TryShow.Execute();
	EXPECT_TRUE(update->HasCloseButton.Value());
	update->UpdateClick.Execute();
	EXPECT_THAT(DeviceStandIn::Current().Asked, Contains("Open https://rooftop.example/playmarket"));
	EXPECT_EQ(OnTop(), "ForceUpdateViewMediator") << "he may come back without it";
	update->Close.Execute();
	EXPECT_FALSE(IsPaused());
	EXPECT_THAT(Reported("ForceUpdate"), ElementsAre("ForceUpdateShown", "ForceUpdateAccepted", "ForceUpdateClosed"));
	update->TryShow.Execute();
	EXPECT_EQ(OnTop(), "BattleScreenViewMediator") << "not again today";
	SetClock(3, 12, 1);
	update->TryShow.Execute();
	EXPECT_EQ(OnTop(), "ForceUpdateViewMediator");
}
