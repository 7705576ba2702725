/*
 * Shows and hides the fade popup through its view model's commands and checks who is told what,
 * and when. Heard collects two kinds of words in one list: the name given to a command, when its
 * callback runs, and "covered" or "open" from OnFadeAnimationFinish. Their order is tested too:
 * the callback comes before the event.
 */
#include "ui/popups/FadePopupView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/frame/FrameLoop.h"
#include "tests/ui/popups/PopupFixture.h"

using namespace rooftop;
using testing::ElementsAre;

// A transition takes 0.3 seconds.
struct FadePopupTest : PopupFixture
{
	FadePopupTest()
	{
		Listening.push_back(Fade->OnFadeAnimationFinish.Subscribe(
			[this](bool isShown) { Heard.push_back(isShown ? "covered" : "open"); }));
	}

	void Show(std::string name) { Fade->TryShow.Execute(Note(std::move(name))); }
	void Hide(std::string name) { Fade->Hide.Execute(Note(std::move(name))); }
	CompleteAction Note(std::string name)
	{
		return [this, name] { Heard.push_back(name); };
	}

	std::vector<std::string> TakeHeard() { return std::exchange(Heard, {}); }
	// Runs one frame more than asked, so that rounding in the sum of the steps cannot leave a
	// transition just short: 0.3 seconds are 31 frames.
	void Wait(float seconds) { Run.Frames(static_cast<int>(std::lround(seconds * 100)) + 1, 0.01f); }
	float Opacity() const { return CanvasGroup::OpacityOf(View.FadeImage->Object()); }

	std::shared_ptr<FadePopupViewModel> Fade = Make<FadePopupViewModel>();
	FadePopupView& View = Find<FadePopupView>();
	std::vector<std::string> Heard;
};

TEST_F(FadePopupTest, CallsBackWhenItCoversTheScreenAndWhenItIsGone)
{
	Show("shown");
	Wait(0.1f);
	EXPECT_GT(Opacity(), 0);
	EXPECT_LT(Opacity(), 1);
	EXPECT_THAT(TakeHeard(), ElementsAre());
	Wait(0.2f);
	EXPECT_EQ(Opacity(), 1);
	EXPECT_THAT(TakeHeard(), ElementsAre("shown", "covered"));
	Show("again");
	// Already covered, it answers at once, without a frame.
	EXPECT_THAT(TakeHeard(), ElementsAre("again", "covered"));

	Hide("hidden");
	Wait(0.1f);
	EXPECT_TRUE(View.Object().IsActive());
	Wait(0.2f);
	EXPECT_FALSE(View.Object().IsActive());
	EXPECT_THAT(TakeHeard(), ElementsAre("hidden", "open"));
	Hide("again");
	EXPECT_THAT(TakeHeard(), ElementsAre("again", "open"));
}

TEST_F(FadePopupTest, TheNewerTransitionReplacesTheOlder)
{
	Show("first");
	Wait(0.2f);
	// The second one takes its full 0.3 seconds from here, and the callback of the first is never
	// called.
	Show("second");
	Wait(0.2f);
	EXPECT_THAT(TakeHeard(), ElementsAre());
	Wait(0.1f);
	EXPECT_THAT(TakeHeard(), ElementsAre("second", "covered"));

	Hide("hidden");
	Wait(0.1f);
	Show("third");
	Wait(0.3f);
	EXPECT_THAT(TakeHeard(), ElementsAre("third", "covered"));
	EXPECT_TRUE(View.Object().IsActive());
}

TEST_F(FadePopupTest, HidesAfterAllWhenItWasToldSoTooEarly)
{
	Show("shown");
	Wait(0.1f);
	Hide("hidden");
	// The hide is answered at once but waits for the running show to end. When the popup then
	// really goes, the event comes again and the callback does not.
	EXPECT_THAT(TakeHeard(), ElementsAre("hidden", "open"));
	Wait(0.2f);
	EXPECT_THAT(TakeHeard(), ElementsAre("shown", "covered"));
	Wait(0.3f);
	EXPECT_THAT(TakeHeard(), ElementsAre("open"));
	EXPECT_FALSE(View.Object().IsActive());

	Show("shown");
	Hide("hidden");
	Show("anew");
	// Long enough for a show and a hide in turn, so a hide that was still waiting would have left
	// the popup inactive.
	Wait(0.7f);
	EXPECT_THAT(TakeHeard(), ElementsAre("hidden", "open", "anew", "covered"));
	EXPECT_TRUE(View.Object().IsActive());
}

TEST_F(FadePopupTest, MayBeToldAnewByItsOwnCallback)
{
	for (float duration : {0.3f, 0.0f})
	{
		View.ShowDuration = duration;
		// The callback gives the opposite command from within the first one. It must take effect
		// and be answered just once, also when showing takes no time.
		Fade->TryShow.Execute([this] { Hide("hidden"); });
		Wait(0.7f);
		EXPECT_FALSE(View.Object().IsActive());
		Show("shown");
		Wait(0.3f);
		EXPECT_THAT(TakeHeard(), testing::Contains("hidden").Times(1));

		Fade->Hide.Execute([this] { Show("back"); });
		Wait(0.7f);
		EXPECT_TRUE(View.Object().IsActive());
		EXPECT_THAT(TakeHeard(), testing::Contains("back").Times(1));
		Hide("hidden");
		Wait(0.3f);
		// The next round has to start with an empty list and a hidden popup.
		TakeHeard();
	}
}

TEST_F(FadePopupTest, FadesAlsoWhileTheGameStandsStill)
{
	FrameLoop::Current().Time().SetTimeScale(0);
	Show("shown");
	Wait(0.3f);
	EXPECT_EQ(Opacity(), 1);
	EXPECT_THAT(TakeHeard(), ElementsAre("shown", "covered"));
}

TEST_F(FadePopupTest, ShowsAPictureOrAPlainColour)
{
	EXPECT_TRUE(View.FadeImage->Sprite.IsMissing());
	EXPECT_EQ(View.FadeImage->Color, View.FadeImageColor);
	Fade->IsLoadingSpriteEnabled.Set(true);
	EXPECT_EQ(View.FadeImage->Sprite, View.LoadingSprite);
	EXPECT_EQ(View.FadeImage->Color, View.LoadingImageColor);

	Fade->MakeInvisible.Execute();
	// Heard without a frame, so no fade is waited for.
	EXPECT_THAT(TakeHeard(), ElementsAre("open"));
}
