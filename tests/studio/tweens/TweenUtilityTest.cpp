/*
 * Checks the ready-made sequences that move, fade, scale and tint objects. A test starts one, lets
 * time pass and compares the value with what a straight line gives, since Ease::Linear makes each
 * moment easy to work out. The looping ones run until they are killed or their object is
 * destroyed. Times in a test add up, so a reading depends on all the waiting before it.
 */
#include "studio/tweens/TweenUtility.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "tests/studio/RunsFixture.h"

namespace rooftop {

namespace {

class TweenUtilityTest : public RunsFixture
{
protected:
	// What `get` gives so many seconds later.
	template<class Get>
	auto After(double seconds, Get get)
	{
		// The time passes before the reading, and successive calls go on from where the last one
		// ended.
		Pass(seconds);
		return get();
	}

	float Height() const { return Button.LocalPosition().y; }

	SceneObject& Button = Scenes::Current().Create("Button");
	// The member has the same name as its type, so the type needs its namespace here.
	rooftop::Image& Image = Button.Add<rooftop::Image>();
};

constexpr float Near = 0.001f;

} // namespace

TEST_F(TweenUtilityTest, MovesThereAndBackAlsoInAPause)
{
	// Nothing would move below if the sequences followed the scaled time.
	FrameLoop::Current().Time().SetTimeScale(0);
	Button.SetLocalPosition({0, 5, 0});
	// EndPosition is added to the place where the object stands: from 5 up to 15. The wait lasts
	// until second 1, the way up until 3 and the way down until 4. EndDelay follows at the bottom
	// until 5, so at second 6 the next way up is half done, at 10.
	Sequence sequence = TweenUtility::StartMove(Button, {.StartDelay = 1, .DurationToEndPosition = 2,
		.DurationToStartPosition = 1, .EndPosition = {0, 10, 0}, .EndDelay = 1, .Ease = Ease::Linear});
	auto height = [this] { return Height(); };
	EXPECT_EQ(After(0.9, height), 5);
	EXPECT_NEAR(After(1.1, height), 10, Near);
	EXPECT_NEAR(After(1, height), 15, Near);
	EXPECT_NEAR(After(1, height), 5, Near);
	EXPECT_NEAR(After(2, height), 10, Near) << "the start delay isn't repeated";
	Pass(100);
	EXPECT_TRUE(sequence.IsActive());
	// The sequence ends by itself soon after its object is gone, without a Kill.
	Button.Destroy();
	Pass(0.2);
	EXPECT_FALSE(sequence.IsActive());
}

TEST_F(TweenUtilityTest, EntersPartWayThroughItsMove)
{
	// It starts at 40 of 100, and the duration belongs to the whole way, so the remaining 60 take
	// 0.6 seconds. The way back leads to 0 and not to the offset, and takes the full 2 seconds:
	// one second in, the height is 50.
	Sequence sequence = TweenUtility::StartPrepareMove(Button, {.StartOffset = {0, 40, 0},
		.DurationToEndPosition = 1, .DurationToStartPosition = 2, .EndPosition = {0, 100, 0},
		.Ease = Ease::Linear});
	EXPECT_EQ(Height(), 40);
	auto height = [this] { return Height(); };
	EXPECT_NEAR(After(0.3, height), 70, Near);
	EXPECT_NEAR(After(0.3, height), 100, Near);
	EXPECT_NEAR(After(1, height), 50, Near);
	Pass(1.2);
	EXPECT_NEAR(Height(), 0, Near);
	EXPECT_FALSE(sequence.IsActive()) << "once, whatever the loop says";
}

TEST_F(TweenUtilityTest, FadesInAndOut)
{
	// One round is 1 second of waiting, 1 up, 1 at the top, 1 down and 1 at the end. After 1.5
	// seconds the value is 0.2 + 0.8 * 0.5 = 0.6, and after 5 the sequence is over.
	FadeAnimationConfig fade{.FadeDelay = 1, .FadeDuration = 1, .StartFadeValue = 0.2f, .MiddleDelay = 1,
		.EndFadeValue = 1, .EndDelay = 1, .Ease = Ease::Linear, .Loop = 1};
	Sequence once = TweenUtility::StartFade(Image, fade);
	auto alpha = [this] { return Image.Color.a; };
	EXPECT_EQ(alpha(), 0.2f) << "at once";
	EXPECT_NEAR(After(1.5, alpha), 0.6f, Near);
	EXPECT_NEAR(After(1, alpha), 1, Near);
	EXPECT_NEAR(After(1, alpha), 0.6f, Near);
	EXPECT_NEAR(After(1, alpha), 0.2f, Near);
	Pass(1);
	EXPECT_FALSE(once.IsActive());

	auto& group = Button.Add<CanvasGroup>();
	fade.Loop = -1;
	Sequence endless = TweenUtility::StartFade(group, fade);
	EXPECT_EQ(group.Opacity, 0.2f);
	// FadeDelay comes once, so further rounds last 4 seconds: 1 + 4 + 4 = 9, and half a second
	// into the third fade gives 0.6.
	EXPECT_NEAR(After(9.5, [&] { return group.Opacity; }), 0.6f, Near) << "the third time";
}

TEST_F(TweenUtilityTest, ScalesFadesAndTints)
{
	const Vector3 one = Vector3::One;
	auto scale = [this] { return Button.LocalScale().x; };

	// Here Delay comes at the end of a round: up until second 1, down until 2, rest until 3. At
	// 3.5 it is half way up again.
	Sequence pulse = TweenUtility::StartLoopScaling(Button, {.Delay = 1, .Scale = one * 2, .Duration = 1,
		.Ease = Ease::Linear}, one);
	EXPECT_NEAR(After(0.5, scale), 1.5f, Near);
	EXPECT_NEAR(After(1, scale), 1.5f, Near);
	EXPECT_NEAR(After(1, scale), 1, Near);
	EXPECT_NEAR(After(1, scale), 1.5f, Near);
	// A sequence left running would go on writing the scale that the next one changes.
	pulse.Kill();

	// At 0.8 seconds the scale is 1 + 2 * 0.8 = 2.6, and the fade, which began at 0.5, has 0.4
	// left. At 1.2 both are back at their start values, where they stay for EndDelay.
	Sequence ring = TweenUtility::StartLoopScalingAndFading(Button, Image, {.EndDelay = 1, .ScaleDuration = 1,
		.StartScale = one, .EndScale = one * 3, .FadeDelay = 0.5f, .FadeDuration = 0.5f, .StartFadeValue = 1,
		.EndFadeValue = 0, .Ease = Ease::Linear});
	EXPECT_NEAR(After(0.5, scale), 2, Near);
	EXPECT_NEAR(Image.Color.a, 1, Near);
	EXPECT_NEAR(After(0.3, scale), 2.6f, Near);
	EXPECT_NEAR(Image.Color.a, 0.4f, Near);
	EXPECT_NEAR(After(0.4, scale), 1, Near);
	EXPECT_NEAR(Image.Color.a, 1, Near);
	ring.Kill();

	const Color white{1, 1, 1, 1}, red{1, 0, 0, 1};
	Sequence alarm = TweenUtility::StartScalingAndChangeColor(Button, Image, {.StartScale = one,
		.EndScale = one * 2, .StartColor = white, .EndColor = red, .Duration = 1, .Ease = Ease::Linear});
	Pass(1);
	EXPECT_NEAR(Image.Color.g, 0, Near);
	EXPECT_NEAR(scale(), 2, Near);
	Pass(1);
	EXPECT_NEAR(Image.Color.g, 1, Near);
	alarm.Kill();

	// The change begins without waiting for Delay: after half a second green is already half way
	// from 1 to 0.
	Sequence blink = TweenUtility::StartColorChanging(Image, {.Delay = 0.5f, .StartColor = white,
		.EndColor = red, .Duration = 1, .Ease = Ease::Linear});
	Pass(0.5);
	EXPECT_NEAR(Image.Color.g, 0.5f, Near);
	blink.Kill();
}

} // namespace rooftop
