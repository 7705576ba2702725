/*
 * Checks animations that scale objects: images that grow under a finger, and objects that scale on
 * their own once or in a loop. A test sets up the component, then Scales runs frames of 0.1
 * seconds and records the scale after each, so the expected lists can be worked out by hand. Ends
 * are seen through FinishAction and through StopEvent, which calls methods by name.
 */
#include "tests/engine/canvas/CanvasTest.h"

#include "base/Log.h"
#include "engine/animation/ClipListener.h"
#include "engine/canvas/EventSystem.h"
#include "studio/canvas/AnimatedImage.h"
#include "studio/canvas/UIScalableObject.h"
#include "studio/canvas/UiSettings.h"

using testing::ElementsAre;
using testing::FloatNear;

namespace rooftop {

class Chime : public Component, public ClipListener
{
public:
	std::string Played;
	void Play(const std::string& tune) { Played += tune; }
	// Lets StopEvent find Play by its name and hand it a text.
	CALLED_BY_CONTENT(Play)

	DESCRIBED(Chime)
};
DESCRIBE_DERIVED(Chime, Component)

struct ScaleAnimationsTest : CanvasTest
{
	// Two keys with slopes of 1 give a straight line, so progress equals the share of time gone
	// by.
	const Curve Straight = {{0, 0, 1, 1}, {1, 1, 1, 1}};

	// The scale at the end of each frame.
	std::vector<float> Scales(const SceneObject& object, int frames)
	{
		std::vector<float> scales;
		for (int i = 0; i < frames; ++i)
		{
			Frame();
			scales.push_back(object.LocalScale().x);
		}
		return scales;
	}

	// Compares with a tolerance, because the scales are sums of rounded steps.
	static auto Near(std::initializer_list<float> scales)
	{
		std::vector<testing::Matcher<float>> all;
		for (float scale : scales)
			all.push_back(FloatNear(scale, 0.001f));
		return testing::ElementsAreArray(all);
	}
};

TEST_F(ScaleAnimationsTest, ButtonsGrowWhileTheyArePressed)
{
	auto& settings = Hud->Object().Add<UiSettings>();
	settings.TouchImageLerp = settings.TouchUpImageLerp = Straight;
	settings.ScaleDlt = {0.4f, 0.4f, 0.4f};
	settings.TouchAnimationDuration = 0.4f;
	settings.TouchUpAnimationDuration = 0.2f;
	auto& button = AddTouchable<Button>("Button", &Hud->Object(), {100, 50});
	settings.AddScaleEffectOnButtons();
	// Asking twice must not give a button two effects, which would both set its scale.
	settings.AddScaleEffectOnButtons();
	EXPECT_EQ(button.Object().FindAll<AnimatedImage>().size(), 1u);
	auto& effect = *button.Object().Find<AnimatedImage>();

	FrameLoop::Current().Time().SetTimeScale(0); // it goes on in a pause
	const Vector2 middle = {800, 450};
	Slide({middle, middle, middle});
	EXPECT_EQ(button.Object().LocalScale(), Vector3::One) << "switched off";
	Lift();

	effect.IsTouchEnabled = true;
	Slide({middle});
	// 0.4 of growth in 0.4 seconds is 0.1 a frame, and the button stays at 1.4 while it is held.
	EXPECT_THAT(Scales(button.Object(), 5), Near({1.1f, 1.2f, 1.3f, 1.4f, 1.4f}));
	Input::Current().Lift(1);
	// The first frame still shows the full size; then 0.4 is taken back in 0.2 seconds, 0.2 a
	// frame.
	EXPECT_THAT(Scales(button.Object(), 3), Near({1.4f, 1.2f, 1}));

	Slide({middle, middle});
	EventSystem::Current().Press(button); // a second finger changes nothing
	Input::Current().Lift(1);
	// It had grown only to 1.1, so the way back is 0.1 in two steps of 0.05.
	EXPECT_THAT(Scales(button.Object(), 3), Near({1.1f, 1.05f, 1})) << "back from where it had got to";

	Slide({middle});
	// Destroyed while it is pressed; the next touch and its frames must cope with that.
	button.Object().Destroy();
	Slide({middle});
}

TEST_F(ScaleAnimationsTest, WhatAButtonLacksIsTold)
{
	std::vector<LogLine>& lines = Log::Current().KeepLines();
	auto& button = AddTouchable<Button>("Button", &Hud->Object(), {100, 50});
	button.Object().Add<AnimatedImage>().IsTouchEnabled = true;
	Hud->Object().Add<AnimatedImage>();
	// Stops the test here if a line is absent, as the next checks index into the list.
	ASSERT_EQ(lines.size(), 2u);
	EXPECT_EQ(lines[0].Message, "The scenes have no UiSettings.");
	EXPECT_EQ(lines[0].About, "Hud/Button, AnimatedImage");
	EXPECT_EQ(lines[1].Message, "There is no image to animate.");
	Slide({{800, 450}, {800, 450}});
	EXPECT_EQ(lines.size(), 2u) << "the game goes on";
}

TEST_F(ScaleAnimationsTest, ScaleOverAndOver)
{
	SceneObject& star = Scenes::Current().Create("Star");
	// Scaling begins when the object is switched on, so the fields are set before that.
	star.SetActive(false);
	auto& scaling = star.Add<UIScalableObject>();
	scaling.StartScale = Vector3::One;
	scaling.FinalScale = Vector3::One * 2;
	scaling.AnimationLength = 0.2f;
	star.SetActive(true);
	EXPECT_EQ(star.LocalScale(), Vector3::One);
	// 1 to 2 in 0.2 seconds is 0.5 a frame. The default loop goes back the way it came.
	EXPECT_THAT(Scales(star, 6), Near({1.5f, 2, 1.5f, 1, 1.5f, 2}));

	scaling.LoopType = ScaleLoopType::Repeat;
	scaling.StartScaling();
	// Repeat jumps to the start when a round is over, so the final 2 isn't seen at the end of a
	// frame.
	EXPECT_THAT(Scales(star, 4), Near({1.5f, 1, 1.5f, 1}));

	scaling.Type = MoveType::Curve;
	// The curve is 0.5 throughout, so the scale is halfway between 1 and 2 whatever the time.
	scaling.Curve = {{0, 0.5f}, {1, 0.5f}};
	SceneObject& moon = Scenes::Current().Create("Moon");
	// The running animation takes up the new target without another StartScaling.
	scaling.ObjectsForScale = {moon};
	EXPECT_THAT(Scales(moon, 1), Near({1.5f}));
}

TEST_F(ScaleAnimationsTest, TellWhenTheyEnd)
{
	SceneObject& star = Scenes::Current().Create("Star");
	auto& scaling = star.Add<UIScalableObject>();
	int ends = 0;
	Subscription end = scaling.FinishAction.Subscribe([&] { ++ends; });
	const Chime& chime = star.Add<Chime>();
	scaling.StopEvent = {{star, "Play", "ding"}};
	scaling.FinalScale = Vector3::One;
	scaling.Loop = false;
	scaling.StartScaling(0.4f);
	// 0.1 of 0.4 seconds is a quarter per frame. The frame that completes the time ends the run
	// without setting the scale, so it rests at 0.75.
	EXPECT_THAT(Scales(star, 6), Near({0.25f, 0.5f, 0.75f, 0.75f, 0.75f, 0.75f})) << "below the final scale";
	EXPECT_EQ(ends, 1);
	EXPECT_EQ(chime.Played, "ding");

	scaling.StartScaling();
	scaling.StopCoroutine();
	// Stopping by hand isn't an end and tells nobody, while switching the object off below is one.
	EXPECT_EQ(ends, 1);
	scaling.StartScaling();
	star.SetActive(false);
	EXPECT_EQ(ends, 2);
	scaling.StartScaling();
	EXPECT_EQ(ends, 3) << "it can't begin";
	// Switching on starts a run, and destroying the star ends it.
	star.SetActive(true);
	star.Destroy();
	Frame();
	EXPECT_EQ(ends, 4);
}

TEST_F(ScaleAnimationsTest, ThatStartEachOtherRestInAClosedWindow)
{
	SceneObject& window = Scenes::Current().Create("Window");
	window.SetActive(false);
	SceneObject& star = Scenes::Current().Create("Star", &window);
	SceneObject& moon = Scenes::Current().Create("Moon", &window);
	auto& scaling = star.Add<UIScalableObject>();
	// In a closed window a run ends at once and starts the other, whose end starts the first
	// again. This circle has to be broken, or the calls would never return.
	scaling.StopEvent = {{moon, "StartScaling"}};
	moon.Add<UIScalableObject>().StopEvent = {{star, "StartScaling"}};
	int ends = 0;
	const Subscription end = scaling.FinishAction.Subscribe([&] { ++ends; });
	scaling.StartScaling();
	scaling.StartScaling();
	// Two calls, two ends: the star isn't run again from within its own end.
	EXPECT_EQ(ends, 2);
}

} // namespace rooftop
