#include "engine/canvas/Button.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/scene/Scenes.h"
#include "game/ads/IAdsService.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "tests/app/GameRuns.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/shop/AdsPopupView.h"

using namespace rooftop;
using testing::Contains;
using testing::HasSubstr;

namespace {

struct AdsPopupTest : GameRuns
{
	GameRun Game{Folder};
};

} // namespace

TEST_F(AdsPopupTest, APlayerGetsPastARectangleAd)
{
	ASSERT_TRUE(Game.Login());
	Game.Engine.Frames(120);
	Game.Get<IAdsService>()->Initialize();
	Game.Engine.Frames(10);
	bool& isEnabled = Game.Get<IGameConfigProvider>()->Get().GameFeatures->IsMRECEnabled;
	auto popup = Game.Get<IPopupProvider>()->Get<AdsPopupViewModel>(true);
	const AdsPopupView& view = *Scenes::Current().FindObject("Canvas")->FindInChildren<AdsPopupView>();
	// A reference to the growing list, never cleared here, so Times(1) below counts over both
	// TryShow calls: the second one must not ask for another ad.
	const auto& shown = AdsMediationStandIn::Current().Rectangles().Asked;
	popup->PlacementName = "MissionComplete";

	isEnabled = false;
	popup->TryShow.Execute();
	EXPECT_FALSE(view.Object().IsActive());
	EXPECT_THAT(shown, Not(Contains(HasSubstr("Show"))));

	isEnabled = true;
	popup->TryShow.Execute();
	popup->TryShow.Execute();
	EXPECT_TRUE(view.Object().IsActive());
	EXPECT_THAT(shown, Contains(HasSubstr("Show")).Times(1));
	EXPECT_FALSE(view.CloseButton->Object().IsActive());
	Game.Engine.Frames(60 * 10);
	EXPECT_TRUE(view.CloseButton->Object().IsActive());
	view.CloseButton->Click();
	EXPECT_FALSE(view.Object().IsActive());
	EXPECT_THAT(shown, Contains(HasSubstr("Hide")));
}
