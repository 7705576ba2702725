/*
 * Checks helpers for the canvas: fitting rectangles to the uncovered screen, converting positions,
 * writing texts, tinting images and feeding shaders. The tests build their objects under Hud and
 * mostly run a frame before reading results, because many of these components do their work during
 * frames. The expected numbers rest on a screen of 1600 by 900 pixels with two pixels to a canvas
 * unit.
 */
#include "tests/engine/canvas/CanvasTest.h"

#include "base/Log.h"
#include "engine/assets/LiveAssets.h"
#include "engine/cameras/Camera.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "engine/localisation/Localization.h"
#include "studio/canvas/GrayscaleController.h"
#include "studio/canvas/ImagePropertySetters.h"
#include "studio/canvas/IntegerText.h"
#include "studio/canvas/RectTransformJoint.h"
#include "studio/canvas/SafeArea.h"
#include "studio/canvas/ScreenOrientationUtility.h"
#include "studio/canvas/StyledTextExample.h"
#include "studio/canvas/UILookAtCamera.h"
#include "studio/canvas/UiUtility.h"
#include "studio/canvas/UpdatableText.h"
#include "tests/Allocations.h"

namespace rooftop {

using CanvasHelpersTest = CanvasTest;

TEST_F(CanvasHelpersTest, WindowsKeepClearOfTheNotch)
{
	Screen& screen = Screen::Current();
	// 160 of 1600 pixels and 90 of 900 are both a tenth, hence the anchors at 0.1 below.
	screen.Covered = {.Left = 160, .Lower = 90};
	auto add = [&](const char* name) -> Rectangle& {
		Rectangle& area = Add<Image>(name, &Hud->Object(), {0, 0}).Area();
		area.SetAnchors({0, 0}, {1, 1});
		return area;
	};
	Rectangle& windows = add("Windows");
	Hud->Object().Add<CanvasSafeArea>(); // without a rectangle it fits nothing
	SceneObject& fitter = Scenes::Current().Create("Fitter");
	// Kept inactive until it knows its rectangle, so that it can fit it as soon as it is switched
	// on.
	fitter.SetActive(false);
	fitter.Add<CanvasSafeArea>().SafeAreaTransform = windows;
	fitter.SetActive(true);
	Rectangle& bar = add("Bar");
	auto& sides = bar.Object().Add<RectTransformSafeArea>();
	EXPECT_EQ(windows.AnchorMin, Vector2(0.1f, 0.1f));
	EXPECT_EQ(windows.AnchorMax, Vector2::One);
	// Unless told otherwise, this one keeps clear at the sides only, so the lower anchor stays 0.
	EXPECT_EQ(bar.AnchorMin, Vector2(0.1f, 0));
	EXPECT_EQ(bar.AnchorMax, Vector2::One);

	screen.Covered = {.Right = 160, .Upper = 90};
	Frame();
	EXPECT_EQ(windows.AnchorMax, Vector2::One) << "the phone wasn't turned yet";
	// Turning the phone is what makes the components read the covered borders again.
	screen.Orientation = ScreenOrientation::LandscapeRight;
	// Now only the vertical axis counts: the bar's right anchor returns to 1 while its upper one
	// drops to 0.9.
	sides.SafeAreaAxis = Vector2::Up;
	Frame();
	EXPECT_EQ(windows.AnchorMin, Vector2::Zero);
	EXPECT_EQ(windows.AnchorMax, Vector2(0.9f, 0.9f));
	EXPECT_EQ(bar.AnchorMax, Vector2(1, 0.9f));
	EXPECT_FALSE(ScreenOrientationUtility::IsVertical());
	screen.Orientation = ScreenOrientation::PortraitUpsideDown;
	EXPECT_TRUE(ScreenOrientationUtility::IsVertical());
}

TEST_F(CanvasHelpersTest, PlacesOnTheCanvas)
{
	auto& camera = Scenes::Current().Create("Eye").Add<Camera>();
	// A point straight ahead lands in the middle of the screen. The z tells the side: 1 in front
	// of the camera, -1 behind it.
	EXPECT_EQ(UiUtility::WorldToUISpace(Hud, &camera, {0, 0, 5}), Vector3(800, 450, 1));
	EXPECT_EQ(UiUtility::WorldToUISpace(Hud, &camera, {0, 0, -5}).z, -1);
	// Without a canvas or camera the result is a fixed place above the 900 pixels of the screen,
	// so nothing shows up there.
	EXPECT_EQ(UiUtility::WorldToUISpace(Hud, nullptr, {}), Vector3(1500, 2000, 0));
	EXPECT_EQ(UiUtility::WorldToUISpace(nullptr, &camera, {}), Vector3(1500, 2000, 0));

	EXPECT_EQ(UiUtility::ScreenCenter(), Vector2(800, 450));
	// Changed only after the first call, since that call settles the centre.
	Screen::Current().Width = 1000;
	EXPECT_EQ(UiUtility::ScreenCenter(), Vector2(800, 450)) << "as it was at first";

	auto& icon = Add<Image>("Icon", &Hud->Object(), {60, 20});
	// With the pivot in the lower left corner, Position is that corner. The centre is half the
	// size away: 30 by 10 units, or 60 by 20 pixels.
	icon.Area().SetPivot({0, 0});
	const Vector3 corner = icon.Object().Position();
	EXPECT_EQ(UiUtility::GetCenterPosition(icon.Area()), corner + Vector3(60, 20, 0)) << "two pixels a unit";
}

TEST_F(CanvasHelpersTest, AJointStaysOnABorder)
{
	Rectangle& portrait = Add<Image>("Portrait", &Hud->Object(), {200, 100}).Area();
	Rectangle& arrow = Add<Image>("Arrow", &Hud->Object(), {10, 10}).Area();
	auto& joint = Hud->Object().Add<RectTransformJoint>();
	// A frame with neither rectangle set: the joint has to bear that.
	Frame();
	joint.Anchor = portrait;
	joint.ConnectedRect = arrow;
	joint.DefaultAngle = 45;
	joint.RotateConnected = true;
	auto place = [&] {
		Frame();
		return arrow.Position();
	};
	// The portrait reaches 100 to each side and 50 up and down, so this is the middle of its upper
	// edge, and the next place is the middle of its right edge.
	EXPECT_EQ(place(), Vector2(0, 50));
	joint.UpdateAngle(45);
	EXPECT_EQ(place(), Vector2(100, 0));
	// RotateConnected turns the arrow's top away from the portrait, here to the right.
	EXPECT_EQ(arrow.Object().Up(), Vector3::Right);

	joint.LookFromCenter = true;
	joint.DefaultAngle = 0;
	portrait.SetPosition({-300, 0});
	// The portrait lies left of the middle, so its right edge faces it: -300 + 100 = -200.
	EXPECT_EQ(place(), Vector2(-200, 0)) << "towards the middle of the screen";
}

TEST_F(CanvasHelpersTest, TextsShowValues)
{
	auto& label = Add<Label>("Label", &Hud->Object(), {60, 20});
	UpdatableText text{.Text = label};
	auto show = [&](auto... values) {
		text.Update(values...);
		return label.Text;
	};
	EXPECT_EQ(show(5), "5");
	text.Pattern = "{0}/{1}";
	EXPECT_EQ(show(5, 8), "5/8");
	// A phrase takes precedence over Pattern, but only if the language has a text for it.
	text.Frase = LocalizationId("ready");
	Localization::Current().SetTexts("English", Localization::Texts());
	EXPECT_EQ(show(5, 8), "5/8") << "no such phrase";
	Localization::Current().SetTexts("English", {{LocalizationId("ready"), "Ready!"}});
	EXPECT_EQ(show(5, 8), "Ready!");
	// Without a label Update must do nothing instead of failing.
	text.Text = nullptr;
	text.Update(1);

	auto count = [&](int value, std::string_view prefix = {}, std::string_view suffix = {}) {
		IntegerText::SetText(label, value, prefix, suffix);
		return label.Text;
	};
	EXPECT_EQ(count(0), "0");
	EXPECT_EQ(count(1234), "1234");
	EXPECT_EQ(count(-42, "Speed:"), "Speed:-42");
	const std::string longPrefix(100, '*');
	// The smallest int has no positive counterpart, so simply negating it would overflow. With the
	// prefix the text has 100 + 11 + 2 characters, which a small fixed buffer wouldn't hold.
	EXPECT_EQ(count(std::numeric_limits<int>::min(), longPrefix, " m"), longPrefix + "-2147483648 m");
	// Starts the count afresh; the call after the loop reads what the loop allocated.
	CountAllocations();
	for (int i = 0; i < 100; ++i)
		IntegerText::SetText(label, i, "Speed:", " km/h");
	EXPECT_EQ(CountAllocations(), 0);
}

TEST_F(CanvasHelpersTest, TextsAreStyled)
{
	std::vector<LogLine>& lines = Log::Current().KeepLines();
	auto& example = Hud->Object().Add<StyledTextExample>();
	example.CurrentText = "{0}";
	example.Clr = {1, 0, 0, 0.5f};
	example.ShowTextInConsole();
	// The alpha of 0.5 is left out of the tag, and the braces stay as they are, since the text
	// isn't taken for a pattern.
	EXPECT_EQ(lines.back().Message, "<color=#FF0000>{0}</color>");
	example.SetSize = example.Italic = example.Bold = true;
	example.Size = 12;
	example.ShowTextInConsole();
	// Colour is the innermost tag, then size, italic and bold, so the closing tags come in
	// reverse.
	EXPECT_EQ(lines.back().Message, "<b><i><size=12><color=#FF0000>{0}</color></size></i></b>");
}

TEST_F(CanvasHelpersTest, HeroesWhomThePlayerLacksHaveNoColour)
{
	const ShaderProperty grayscale("_Grayscale");
	auto material = std::make_shared<Material>();
	material->Floats[grayscale] = 0;
	std::shared_ptr<const Material> authored = material;
	auto& shadow = Add<Image>("Shadow", &Hud->Object(), {});
	auto& suit = Add<Image>("Suit", &Hud->Object(), {});
	const Color red{1, 0.5f, 0, 0.8f};
	shadow.Color = {0, 0, 0, 1};
	suit.Color = red;
	auto& hero = Hud->Object().Add<GrayscaleController>();
	hero.GraphicElements = {shadow, suit};
	// The second material lacks the property, and must still lack it at the end.
	hero.Materials = {authored, std::make_shared<const Material>()};

	hero.EnableGrayscale();
	// Black turns white rather than staying black, and the red turns light grey. Both become
	// opaque, so the alpha of 0.8 has to be restored later along with the colour.
	EXPECT_EQ(shadow.Color, Color(1, 1, 1, 1));
	EXPECT_EQ(suit.Color, Color(0.75f, 0.75f, 0.75f, 1));
	EXPECT_EQ(Live(authored).Floats[grayscale], 1);
	hero.DisableGrayscale();
	EXPECT_EQ(suit.Color, red);
	EXPECT_EQ(Live(authored).Floats[grayscale], 0);
	EXPECT_TRUE(Live(hero.Materials[1]).Floats.IsEmpty());
}

TEST_F(CanvasHelpersTest, ASignInTheWorldShowsItsFace)
{
	auto& camera = Scenes::Current().Create("Eye").Add<Camera>();
	// The sign is given no camera, so it has to find the main one.
	camera.IsMain = true;
	camera.Object().Place({0, 5, 0}, Quaternion::FromEuler({30, 60, 10}));
	SceneObject& bar = Scenes::Current().Create("HealthBar", &Scenes::Current().Create("Thug"));
	// Inactive while it is put together, so that UILookAtCamera wakes up with its rectangle and
	// canvas in place.
	bar.SetActive(false);
	bar.Add<Rectangle>();
	bar.Add<Canvas>().IsInWorld = true;
	bar.Add<UILookAtCamera>();
	bar.SetActive(true);
	bar.Parent()->SetPosition({3, 0, 20});
	Frame();
	// The sign copies the camera's rotation, its roll of 10 degrees included, instead of turning
	// towards the camera's position.
	EXPECT_EQ(bar.Rotation(), camera.Object().Rotation());
	EXPECT_EQ(bar.Position(), Vector3(3, 0, 20));
	EXPECT_EQ(bar.Find<Rectangle>()->Size(), Vector2(100, 100));
}

TEST_F(CanvasHelpersTest, ImagesTellTheirShadersHowRoundTheyAre)
{
	const auto valueOf = [](Image& image, const char* property) {
		// Find gives a pointer that is used unchecked, so a frame must have set the property
		// first.
		return *image.OwnMaterial().Floats.Find(ShaderProperty(property));
	};
	auto& halo = Add<Image>("Halo", &Hud->Object(), {40, 20});
	halo.Object().Add<EllipsePropertySetter>();
	auto& bar = Add<Image>("Bar", &Hud->Object(), {40, 20});
	bar.Object().Add<Slider>().SetValue(0.25f);
	bar.Object().Add<RectPropertySetterBySlider>();
	for (int i = 0; i < 5; ++i)
	{
		Frame();
		EXPECT_EQ(valueOf(halo, "_Height"), 20);
		// The radii change from frame to frame, but one gains what the other loses.
		EXPECT_FLOAT_EQ(valueOf(halo, "_XRadius") + valueOf(halo, "_YRadius"), 20) << "it breathes within the image";
	}
	EXPECT_EQ(valueOf(bar, "_Width"), 40);
	EXPECT_EQ(valueOf(bar, "_Radius"), 10);
}

} // namespace rooftop
