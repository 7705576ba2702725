/*
 * Executes commands on the loading popup's view model and reads what its view then shows. Showing
 * runs through the fixture: TryShow is answered with Show, which carries the completion callback
 * on. The first test sizes the splash on several screens, the second moves the bar frame by frame,
 * and the third sets the pictures and the logo's offset.
 */
#include "ui/popups/LoadingPopupView.h"

#include "engine/canvas/Slider.h"
#include "engine/rendering/Screen.h"
#include "tests/ui/popups/PopupFixture.h"

using namespace rooftop;

struct LoadingPopupTest : PopupFixture
{
	std::shared_ptr<LoadingPopupViewModel> Loading = Make<LoadingPopupViewModel>();
	LoadingPopupView& View = Find<LoadingPopupView>();
};

TEST_F(LoadingPopupTest, ItsSplashCoversEveryScreen)
{
	struct Case
	{
		int Width, Height;
		Vector2 Splash; // on a canvas 1080 high
	};
	int shown = 0;
	for (const Case& screen :
		{Case{2400, 1080, {2400, 1350}}, {1600, 900, {1920, 1080}}, {1200, 900, {1920, 1080}}})
	{
		Screen::Current().Width = screen.Width;
		Screen::Current().Height = screen.Height;
		Run.Frames(1);
		Loading->TryShow.Execute([&] { ++shown; });
		// The splash keeps 16:9 and grows until it covers the canvas. At 2400x1080 the width
		// decides: 2400 * 9 / 16 = 1350. At 1200x900 the canvas is 1440 wide, so the height
		// decides: 1080 * 16 / 9 = 1920.
		EXPECT_EQ(View.Splash->Area().Size(), screen.Splash);
		EXPECT_EQ(View.Splash->Area().Position(), Vector2(0, 0));
	}
	EXPECT_EQ(shown, 3) << "it is told each time, though the popup was there already";
	Loading->Hide.Execute([&] { ++shown; });
	Loading->Hide.Execute([&] { ++shown; });
	EXPECT_EQ(shown, 5);
	EXPECT_FALSE(View.Object().IsActive());
}

TEST_F(LoadingPopupTest, ItsBarGlidesToTheNewestValue)
{
	const Slider& bar = *View.ProgressBar;
	Loading->TryShow.Execute();
	Loading->UpdateProgress.Execute(0.6f, 0, 0);
	Run.Frames(2, 0.05f);
	EXPECT_NEAR(bar.Value(), 0.3f, 0.001f);

	Loading->UpdateProgress.Execute(1, 0.1f, 0);
	Run.Frames(2, 0.05f);
	EXPECT_NEAR(bar.Value(), 0.3f, 0.001f) << "the former move has ended, and the new one waits";
	Loading->Hide.Execute();
	Run.Frames(1, 0.05f);
	// 0.65 is half the way from 0.3 to 1, so the new move starts where the bar stood and not at
	// the old goal of 0.6.
	EXPECT_NEAR(bar.Value(), 0.65f, 0.001f) << "also while the popup is hidden";
	Run.Frames(2, 0.05f);
	EXPECT_EQ(bar.Value(), 1);
}

TEST_F(LoadingPopupTest, LooksAsTheBuildWantsIt)
{
	const Rectangle& logo = *View.LogoRoot;
	const Vector2 authored = logo.Position();
	EXPECT_FALSE(View.AdditionalLogo->Object().IsActive());

	Loading->SplashImage.Set(SpriteAssetId("Skyline"));
	Loading->AdditionalLogoImage.Set(SpriteAssetId("Partner"));
	Loading->AdditionalLogoSize.Set({300, 100});
	Loading->LogoOffset.Set({10, -20});
	EXPECT_EQ(View.Splash->Sprite, SpriteAssetId("Skyline"));
	EXPECT_TRUE(View.AdditionalLogo->Object().IsActive());
	EXPECT_EQ(View.AdditionalLogo->Sprite, SpriteAssetId("Partner"));
	EXPECT_EQ(View.AdditionalLogo->Area().Size(), Vector2(300, 100));
	EXPECT_EQ(logo.Position(), authored + Vector2(10, -20));

	Loading->AdditionalLogoImage.Set({});
	EXPECT_FALSE(View.AdditionalLogo->Object().IsActive());
}
