/*
 * Tests the helpers behind moving and sized widgets: blinking, fitting, clips, scrolling,
 * counting, tagged text and random picks. The fixture builds a canvas in a fresh context, tests
 * add objects below it, and RunFrames moves time in fixed steps so that each state can be worked
 * out by hand. Several tests pause the game first, because these effects have to go on under a
 * popup. Components that read their fields on activation are set up while their object is
 * inactive.
 */
#include "base/Context.h"
#include "base/Log.h"
#include "base/random/RandomServiceProvider.h"
#include "engine/animation/ClipListener.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/canvas/Rectangle.h"
#include "engine/canvas/ScrollView.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Material.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/Scenes.h"
#include "tests/ErrorOf.h"
#include "ui/effects/AnimationExtensions.h"
#include "ui/effects/BlinkImage.h"
#include "ui/effects/ContentSizeFitterMaxWidth.h"
#include "ui/effects/CounterTweenExtensions.h"
#include "ui/effects/ProportionalResizer.h"
#include "ui/effects/ScrollRectExtensions.h"
#include "ui/effects/TextUtility.h"
#include "ui/effects/UiRandomUtility.h"
#include "ui/effects/UpdateMaterialUnscaled.h"

using namespace rooftop;

namespace {

struct EffectsTest : testing::Test
{
	EffectsTest()
	{
		Hud.Add<Rectangle>();
		Hud.Add<Canvas>();
	}

	SceneObject& Add(std::string name, SceneObject& parent, Vector2 size = {100, 100})
	{
		SceneObject& object = Scenes::Current().Create(std::move(name), &parent);
		object.Add<Rectangle>().SetSizeDelta(size);
		return object;
	}

	// A quarter of a second is exact in binary, so sums of such frames are exact too and several
	// checks can compare without tolerance.
	void RunFrames(int count, float seconds = 0.25f)
	{
		for (int i = 0; i < count; ++i)
			FrameLoop::Current().RunFrame(seconds);
	}

	// The game stands still from the next frame on, as under a popup.
	void Pause() { FrameLoop::Current().Time().SetTimeScale(0); }

	// Declared before Hud, whose initializer already asks for the current scenes, and therefore
	// also destroyed after it.
	Context Fresh;
	SceneObject& Hud = Scenes::Current().Create("Hud");
};

// Counts how often a clip's event calls it. CALLED_BY_CONTENT makes Ring reachable by the name
// that the events carry.
class Bell : public Component, public ClipListener
{
public:
	int Rings = 0;
	void Ring() { ++Rings; }
	CALLED_BY_CONTENT(Ring)

	DESCRIBED(Bell)
};

// Gives back its input between 0 and 1, so expected values equal the elapsed part of a one-second
// animation.
const Curve straight = {CurveKey{0, 0, 0, 1}, CurveKey{1, 1, 1, 0}};

} // namespace

DESCRIBE_DERIVED(Bell, Component)

TEST_F(EffectsTest, AnImageBlinksAlongItsCurve)
{
	SceneObject& lamp = Add("Lamp", Hud);
	Image& image = lamp.Add<Image>();
	// Switched off while the fields are set, since the blink begins when the object is activated.
	lamp.SetActive(false);
	auto& blink = lamp.Add<BlinkImage>();
	blink.Image = image;
	blink.Duration = 1;
	blink.AlphaCurve = straight;

	lamp.SetActive(true);
	EXPECT_EQ(image.Color.a, 0);
	RunFrames(2);
	EXPECT_FLOAT_EQ(image.Color.a, 0.5f);
	// This frame would lead from 0.5 s to 1.1 s, past the duration, so the alpha stays where the
	// frame before left it and doesn't jump to 1.
	RunFrames(1, 0.6f);
	EXPECT_FLOAT_EQ(image.Color.a, 0.5f) << "the last frame within the time counts";
	RunFrames(3);
	EXPECT_FLOAT_EQ(image.Color.a, 0.5f);

	blink.Loop = true;
	lamp.SetActive(false);
	lamp.SetActive(true);
	// Four frames reach the end of the curve exactly. The next one starts the round again at 0,
	// not at 0.25, and the one after it gives 0.25.
	RunFrames(4);
	EXPECT_EQ(image.Color.a, 1);
	RunFrames(1);
	EXPECT_EQ(image.Color.a, 0);
	RunFrames(1);
	EXPECT_EQ(image.Color.a, 0.25f);
}

TEST_F(EffectsTest, APanelGrowsWithItsContentUpToAWidth)
{
	SceneObject& panel = Add("Panel", Hud);
	panel.Add<LayoutGroup>();
	panel.Add<SizeFitter>();
	panel.Add<ContentSizeFitterMaxWidth>().MaxWidth = 250;
	Rectangle& area = *panel.Find<Rectangle>();
	Rectangle& content = *Add("Text", panel, {180, 20}).Find<Rectangle>();
	// 400 is held at 250, and the 90 after it shows that the panel shrinks again once it has been
	// at its limit.
	for (auto [width, expected] : {std::pair{180, 180}, {250, 250}, {400, 250}, {90, 90}})
	{
		content.SetWidth(static_cast<float>(width));
		RunFrames(1);
		EXPECT_FLOAT_EQ(area.Size().x, static_cast<float>(expected));
	}
}

TEST_F(EffectsTest, APanelWithoutALayoutIsToldOnce)
{
	std::vector<LogLine>& logged = Log::Current().KeepLines();
	Add("Panel", Hud).Add<ContentSizeFitterMaxWidth>();
	// Three frames pass, but the complaint may appear once only, or it would fill the log.
	RunFrames(3);
	ASSERT_EQ(logged.size(), 1u);
	EXPECT_THAT(logged[0].Message, testing::HasSubstr("Hud/Panel needs a Rectangle, a LayoutGroup and a SizeFitter."));
}

TEST_F(EffectsTest, ASquareTakesItsShareOfTheScreen)
{
	Screen::Current().Height = 750;
	SceneObject& map = Add("Map", Hud);
	map.SetActive(false);
	auto& resizer = map.Add<ProportionalResizer>();
	resizer.RectTransform = *map.Find<Rectangle>();
	// The size grows with the screen's height: 100 * 750 / 500 = 150, used for both sides.
	resizer.PreferredSize = 100;
	resizer.PreferredScreenHeight = 500;
	map.SetActive(true);
	EXPECT_EQ(map.Find<Rectangle>()->Size().x, 150);
	EXPECT_EQ(map.Find<Rectangle>()->Size().y, 150);
}

TEST_F(EffectsTest, MaterialsAndClipsMoveWhileTheGameIsPaused)
{
	SceneObject& badge = Add("Badge", Hud);
	Image& image = badge.Add<Image>();
	auto& effect = badge.Add<UpdateMaterialUnscaled>();
	effect.PropertyName = ShaderProperty("_Shine");
	effect.AdditionalMultiplier = 2;
	effect.Images = {Ref<Image>(image)};

	auto clip = std::make_shared<AnimationClip>();
	clip->Name = "Rise";
	clip->Objects = {{.Position = {.y = straight}}};
	auto& player = Add("Star", Hud).Add<AnimationPlayer>();
	player.Clip = clip;
	Pause();
	// Real time starts away from zero, so the product with the multiplier of 2 can't match by
	// accident. The frame below moves it on, hence the comparison with the time as it is then.
	FrameLoop::Current().Time().SetRealTime(10);
	RunFrames(1);
	EXPECT_FLOAT_EQ(image.OwnMaterial().Floats[ShaderProperty("_Shine")],
		static_cast<float>(2 * FrameLoop::Current().Time().RealTime()));

	int completed = 0;
	Flows flows;
	// Starting already applies the current frame's 0.25 s, so the star stands at 0.25 before
	// another frame runs. It reaches 1 three frames later, and the callback follows one frame
	// after that.
	flows.Start(AnimationExtensions::PlayUnscaled(player, [&] { ++completed; }));
	EXPECT_FLOAT_EQ(player.Object().LocalPosition().y, 0.25f);
	RunFrames(2);
	EXPECT_FLOAT_EQ(player.Object().LocalPosition().y, 0.75f);
	RunFrames(1);
	EXPECT_FLOAT_EQ(player.Object().LocalPosition().y, 1);
	EXPECT_EQ(completed, 0);
	RunFrames(1);
	EXPECT_EQ(completed, 1);

	// A looping clip has no end, so the callback must stay silent however long it plays.
	clip->IsLooping = true;
	flows.Start(AnimationExtensions::PlayUnscaled(player, "Rise", [&] { ++completed; }));
	RunFrames(20);
	EXPECT_EQ(completed, 1);
	// The unknown name fails in the call itself; the flow is thrown away without ever being
	// started.
	EXPECT_EQ(ErrorOf([&] { (void)AnimationExtensions::PlayUnscaled(player, "Fall"); }),
		"Hud/Star has no clip Fall.");
}

TEST_F(EffectsTest, ALoopingClipCallsItsEventsOnceARound)
{
	auto clip = std::make_shared<AnimationClip>();
	clip->Name = "Blink";
	clip->IsLooping = true;
	clip->Events = {{0.1f, "Ring"}, {0.9f, "Ring"}};
	SceneObject& lamp = Add("Lamp", Hud);
	const Bell& bell = lamp.Add<Bell>();
	auto& player = lamp.Add<AnimationPlayer>();
	player.Clip = clip;
	Pause();
	// The pause takes hold with this frame, so the clip starts under a time scale of 0.
	RunFrames(1);
	Flows flows;
	flows.Start(AnimationExtensions::PlayUnscaled(player));
	// The start and three frames cover one second and thus both events once. Eight more frames are
	// two further rounds with two rings each, which makes six.
	RunFrames(3);
	EXPECT_EQ(bell.Rings, 2);
	RunFrames(8);
	EXPECT_EQ(bell.Rings, 6);
}

TEST_F(EffectsTest, WhatWindowsShowChangesNoReplay)
{
	// Regenerating restarts the same sequence, so the first number drawn is known. The picks in
	// between must not draw from that provider, or the number after them would differ.
	RandomServiceProvider::RegenerateDefault();
	const int expected = RandomServiceProvider::GetDefault()->Range(0, 1'000'000);
	RandomServiceProvider::RegenerateDefault();
	const std::vector<int> places = {7};
	EXPECT_EQ(UiRandomUtility::GetRandom(places), 7);
	EXPECT_EQ(UiRandomUtility::GetRandom({2, 2}), 2);
	EXPECT_EQ(RandomServiceProvider::GetDefault()->Range(0, 1'000'000), expected);
	EXPECT_THROW(UiRandomUtility::GetRandom(std::vector<int>()), ArgumentException);
}

TEST_F(EffectsTest, AListScrollsToAnItemWhileTheGameIsPaused)
{
	SceneObject& list = Add("List", Hud, {200, 100});
	auto& scroll = list.Add<ScrollView>();
	SceneObject& content = Add("Content", list, {1000, 100});
	scroll.Content = *content.Find<Rectangle>();
	Rectangle& item = *Add("Item", content).Find<Rectangle>();
	item.SetPosition({300, 20});
	scroll.SetPosition({-50, 0});
	Pause();
	RunFrames(1);

	// The content moves against the item's position: an item at 300 needs the scroll at -300.
	// Asking for the position doesn't scroll yet.
	EXPECT_EQ(ScrollRectExtensions::GetScrollPositionTo(scroll, item).x, -300);
	Tween tween = ScrollRectExtensions::ScrollPositionTo(scroll, item);
	// One frame leaves the tween under way, and the second completes it at the exact target on
	// both axes.
	RunFrames(1);
	EXPECT_LT(scroll.Position().x, -50);
	EXPECT_TRUE(tween.IsActive());
	RunFrames(1);
	EXPECT_EQ(scroll.Position().x, -300);
	EXPECT_EQ(scroll.Position().y, -20);
	EXPECT_FALSE(tween.IsActive());
}

TEST_F(EffectsTest, ALabelCounts)
{
	Label& label = Add("Experience", Hud).Add<Label>();
	auto text = [](int number) { return std::to_string(number) + " XP"; };
	// Linear easing makes the half-way value certain: two frames are 0.5 s, so 100 to 200 stands
	// at 150.
	CounterTweenExtensions::DOCounter(label, 100, 200, 1, text).SetEase(Ease::Linear);
	RunFrames(2);
	EXPECT_EQ(label.Text, "150 XP");
	RunFrames(2);
	EXPECT_EQ(label.Text, "200 XP");

	CounterTweenExtensions::DOCounter(label, 0, 10, 1);
	RunFrames(1);
	EXPECT_EQ(label.Text, "");
}

TEST_F(EffectsTest, TextsGetTheirTags)
{
	// Alpha is dropped. Each channel is clamped and rounded to a byte: 0.2 gives 33, 0.5 gives 80,
	// and 2 is held at FF. Placeholders in the text survive.
	EXPECT_EQ(TextUtility::SetColor("abc", {1, 0, 0, 0.5f}), "<color=#FF0000>abc</color>");
	EXPECT_EQ(TextUtility::SetColor("{0}", {0.2f, 0.5f, 2, 1}), "<color=#3380FF>{0}</color>");
	EXPECT_EQ(TextUtility::ToSeparatedNumberGroupText(12345), "12<size=40%> </size>345");
	// The sign doesn't count as a digit, so three digits get no separator.
	EXPECT_EQ(TextUtility::ToSeparatedNumberGroupText(-999), "-999");
}

TEST_F(EffectsTest, ChancePicksAmongAll)
{
	const std::vector<int> numbers = {1, 2, 3};
	std::set<int> picked;
	// With even chances, one of the three numbers stays out of a hundred picks with a probability
	// of about 3 * (2/3)^100, which is negligible.
	for (int i = 0; i < 100; ++i)
	{
		picked.insert(UiRandomUtility::GetRandom(numbers));
		float between = UiRandomUtility::GetRandom(Vector2{-1, 2});
		EXPECT_TRUE(between >= -1 && between <= 2);
	}
	EXPECT_EQ(picked.size(), 3u);
	EXPECT_NE(ErrorOf([] { UiRandomUtility::GetRandom(std::vector<int>()); }), "");
}
