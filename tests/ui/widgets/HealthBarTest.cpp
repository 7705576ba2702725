/*
 * Steps the frame loop by fixed amounts and compares the fills, scale, colour and opacity of two
 * health bars with values worked out by hand. A hit moves the health first and the impact fill
 * later, while a change without impact jumps at once and stops what is running. What a bar is told
 * while hidden must be right when it comes back. The configuration holds all times and curves, so
 * the waits in the tests depend on it.
 */
#include "ui/widgets/HealthBar.h"

#include "base/Context.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Slider.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "ui/battle/bars/EliteEnemyHealthBar.h"
#include "ui/widgets/HealthBarConfiguration.h"

using namespace rooftop;

namespace {

constexpr Color Green = {0, 1, 0, 1};
constexpr Color Red = {1, 0, 0, 1};
constexpr Color White = {1, 1, 1, 1};
const ShaderProperty FirstColor("_Color1");

// A hit moves the health in 0.2 seconds, waits 0.2, and what was lost follows in 0.2.
HealthBarConfiguration Plain()
{
	HealthBarConfiguration bar;
	bar.DefaultAlpha = 0.5f;
	bar.ImpactMainDuration = bar.ImpactDelay = bar.ImpactShowDuration = 0.2f;
	bar.SeparatorScale = Vector3::One;
	// Rises to 1 at half its time and falls back to 0. Added to the usual scale of 1, it begins
	// and ends a pulse without a jump.
	bar.SeparatorScalePattern = {CurveKey{0, 0}, CurveKey{0.5f, 1}, CurveKey{1, 0}};
	bar.HealthColor.ColorKeys = {GradientColorKey{0, Green}};
	return bar;
}

struct HealthBarTest : testing::Test
{
	HealthBarTest()
	{
		// Differs from the default of 0.5 and from full opacity, so a test can see that a bar left
		// it alone.
		Group.Opacity = 0.9f;
		for (Ref<Slider>* bar : {&Bar.Health, &Bar.Impact, &Elite.Health, &Elite.HealthImpact})
			*bar = MakeFill();
		Bar.Root = Object;
		Bar.Separator = Scenes::Current().Create("Separator", &Object);
	}

	Slider& MakeFill()
	{
		SceneObject& object = Scenes::Current().Create("Fill", &Object);
		Image& image = object.Add<Image>();
		Slider& slider = object.Add<Slider>();
		slider.FillImage = image;
		return slider;
	}

	void Configure(const HealthBarConfiguration& bar)
	{
		// Hands over a copy, so the caller's configuration can be changed later without touching
		// the bar.
		Bar.SetConfiguration(std::make_shared<HealthBarConfiguration>(bar));
	}

	static void Wait(float seconds)
	{
		// Runs 20 frames to the second. Rounding keeps 0.3 seconds at 6 frames even if the float
		// product falls a little short.
		for (int i = 0; i < std::lround(seconds * 20); ++i)
			FrameLoop::Current().RunFrame(0.05f);
	}

	float Health() const { return Bar.Health->Value(); }
	float Impact() const { return Bar.Impact->Value(); }
	Color FirstColorNow() const { return Bar.Health->FillImage->OwnMaterial().Colors[FirstColor]; }
	float Pulse() const { return Bar.Separator->LocalScale().x; }

	// Members are built in this order: the context has to be there before a scene object is made
	// in it, and the object before its components.
	Context Fresh;
	SceneObject& Object = Scenes::Current().Create("Bar");
	CanvasGroup& Group = Object.Add<CanvasGroup>();
	HealthBar& Bar = Object.Add<HealthBar>();
	EliteEnemyHealthBar& Elite = Object.Add<EliteEnemyHealthBar>();
};

} // namespace

TEST_F(HealthBarTest, WhatAHitTookStaysForAMoment)
{
	Configure(Plain());
	EXPECT_EQ(Group.Opacity, 0.5f);
	// From 1 to 0.4 in 0.2 seconds, so after 0.1 the health is halfway at 0.7. The impact stays at
	// 1 until 0.2 + 0.2 = 0.4 seconds have passed.
	Bar.SetHealthImpact(0.4f);
	EXPECT_EQ(Group.Opacity, 1);
	Wait(0.1f);
	EXPECT_NEAR(Health(), 0.7f, 0.01f);
	EXPECT_NEAR(Pulse(), 1.5f, 0.01f);
	Wait(0.2f);
	EXPECT_NEAR(Health(), 0.4f, 0.01f);
	EXPECT_EQ(Impact(), 1);

	// This comes 0.3 seconds after the first hit. Another 0.3 make 0.6, when the first hit's wait
	// would be over, so an impact still at 1 proves that the wait began again.
	Bar.SetHealthImpact(0.2f);
	Wait(0.3f);
	EXPECT_EQ(Impact(), 1) << "the second hit waits anew";
	Wait(0.5f);
	EXPECT_NEAR(Impact(), 0.2f, 0.001f);
	EXPECT_EQ(Pulse(), 1);

	Bar.SetHealthImpact(0.1f);
	Wait(0.2f);
	// Has to end both the pulse and the pending movement, or the health would drift from 0.8
	// during the next second.
	Bar.SetHealthNoImpact(0.8f);
	EXPECT_EQ(Health(), 0.8f);
	EXPECT_EQ(Pulse(), 1);
	Wait(1);
	EXPECT_EQ(Health(), 0.8f);
}

TEST_F(HealthBarTest, AppearsOnceAndAHitMeanwhileLeavesNoTrace)
{
	Object.SetActive(false);
	HealthBarConfiguration bar = Plain();
	bar.PlayInitializeAnimation = true;
	bar.InitializeAnimation = {.AnimationDuration = 0.4f, .PanelScale = Vector3::One,
		.ScalePattern = {CurveKey{0, 0}, CurveKey{0.5f, 1}, CurveKey{1, 0}}};
	bar.InitializeAnimation.Color.ColorKeys = {GradientColorKey{0, Red}, GradientColorKey{1, White}};
	Bar.SetHealthImpact(0.6f);
	Configure(bar);
	EXPECT_EQ(Health(), 0);

	Object.SetActive(true);
	// Half of the 0.4 seconds: the health is halfway to 0.6, and the curve is at its peak of 1,
	// which doubles the scale.
	Wait(0.2f);
	EXPECT_NEAR(Health(), 0.3f, 0.01f);
	EXPECT_NEAR(Object.LocalScale().x, 2, 0.01f);
	// The hit breaks off the appearance: health, scale and colour jump to its end at once, and the
	// fall to 0.5 starts from 0.6.
	Bar.SetHealthImpact(0.5f);
	EXPECT_NEAR(Health(), 0.6f, 0.01f);
	EXPECT_EQ(Object.LocalScale(), Vector3::One);
	EXPECT_EQ(Bar.Health->FillImage->Color, White);
	Wait(1);

	// Shown a second time, the bar doesn't fill up from 0 again.
	Object.SetActive(false);
	Object.SetActive(true);
	EXPECT_NEAR(Health(), 0.5f, 0.01f);
}

TEST_F(HealthBarTest, ShowsWhatItWasToldBeforeItWasSeen)
{
	Object.SetActive(false);
	// Told while hidden, so there is no movement to see later: both fills are at 0.3 as soon as
	// the bar appears.
	Bar.SetHealthImpact(0.3f);
	Configure(Plain());
	Object.SetActive(true);
	EXPECT_EQ(Health(), 0.3f);
	EXPECT_EQ(Impact(), 0.3f);
}

TEST_F(HealthBarTest, BlinksWhileTheHealthIsLow)
{
	HealthBarConfiguration bar = Plain();
	bar.HealthPattern = {CurveKey{0, 0, 0.5f, 0.5f}, CurveKey{1, 0.5f, 0.5f, 0.5f}}; // shows half of it
	bar.LowHealthAnimation = {.IsActive = true, .HealthCondition = 0.25f, .BlinkDuration = 0.2f};
	bar.LowHealthAnimation.ColorLoop.ColorKeys = {GradientColorKey{0, Red}, GradientColorKey{1, White}};
	Configure(bar);
	// The limit applies to the curve's value and includes it: 0.5 becomes 0.25 and blinks, while
	// 0.51 below becomes 0.255 and doesn't. The slider itself still holds 0.5.
	Bar.SetHealthNoImpact(0.5f);
	EXPECT_EQ(Health(), 0.5f);
	EXPECT_EQ(FirstColorNow(), Red);
	Wait(0.1f);
	EXPECT_NE(FirstColorNow(), Red);

	Bar.SetHealthNoImpact(0.51f);
	EXPECT_EQ(FirstColorNow(), Green);
	Object.SetActive(false);
	Bar.SetHealthNoImpact(0);
	Wait(0.1f);
	EXPECT_EQ(FirstColorNow(), Green) << "nobody sees it";
	Object.SetActive(true);
	EXPECT_EQ(FirstColorNow(), Red);
}

TEST_F(HealthBarTest, IsAsVisibleAsTheFirstRuleSays)
{
	struct Case
	{
		float Health;
		float Alpha;
	};
	HealthBarConfiguration bar = Plain();
	// The first rule that fits wins, and its limit is included. Health 1 fits none and gets the
	// default 0.5; 0.5 fits the first; 0.1 fits both but gets 0.8, not 0.9.
	bar.LowHealthAlpha = {LowHealthAlpha{0.5f, 0.8f}, LowHealthAlpha{0.2f, 0.9f}};
	for (const Case& told : {Case{1, 0.5f}, {0.5f, 0.8f}, {0.1f, 0.8f}})
	{
		SceneObject& object = Scenes::Current().Create("Another");
		CanvasGroup& group = object.Add<CanvasGroup>();
		HealthBar& another = object.Add<HealthBar>();
		another.SetHealthNoImpact(told.Health);
		another.SetConfiguration(std::make_shared<HealthBarConfiguration>(bar));
		EXPECT_EQ(group.Opacity, told.Alpha) << told.Health;
	}
	// With this set, neither the configuration, the hit nor hiding may touch the opacity, so it
	// keeps the fixture's 0.9.
	Bar.IgnoreChangeAlpha = true;
	Configure(bar);
	Bar.SetHealthImpact(0.1f);
	Bar.SetIsVisible(false);
	EXPECT_EQ(Group.Opacity, 0.9f);
}

TEST_F(HealthBarTest, ThatOfAStrongEnemyTellsTheTruthWhenItComesBack)
{
	Elite.SetEnemyConfiguration(std::make_shared<HealthBarConfiguration>(Plain()));
	Elite.Reset();
	Elite.SetHealthImpact(0.2f);
	// Halfway from 1 to 0.2 the health is at 0.6 and the impact still waits. Hiding and showing
	// the bar now must skip the rest and put both at 0.2.
	Wait(0.1f);
	EXPECT_NEAR(Elite.Health->Value(), 0.6f, 0.01f);
	EXPECT_EQ(Elite.HealthImpact->Value(), 1);
	Elite.SetIsVisible(false);
	Elite.SetIsVisible(true);
	EXPECT_EQ(Elite.Health->Value(), 0.2f);
	EXPECT_EQ(Elite.HealthImpact->Value(), 0.2f);
}
