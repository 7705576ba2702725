/*
 * Plays one evening on the street from start to end: a hit effect, a press on a popup's button and
 * the change from day to night. It runs on whole frames of the engine and compares what the scene
 * holds at chosen moments. The steps share one world, and the windows are loaded and bound in the
 * constructor, before anything asks for a popup.
 */
#include "engine/assets/LiveAssets.h"
#include "engine/canvas/Canvas.h"
#include "engine/input/Input.h"
#include "engine/rendering/Light.h"
#include "engine/rendering/RenderSettings.h"
#include "studio/effects/EffectInvoker.h"
#include "studio/effects/EffectPreset.h"
#include "studio/lighting/MaterialsSwitcher.h"
#include "studio/lighting/VisualSetter.h"
#include "tests/game/TestStreet.h"
#include "ui/UIInstaller.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/popups/ForceUpdateView.h"

// An evening in content/city/Street.json, with the game's own effects and windows.

using namespace rooftop;

namespace {

struct EveningTest : TestStreet
{
	EveningTest()
	{
		// Added to the street, which stays loaded. The installer is looked up in the new scene, so
		// this has to come first.
		World.Load("Windows", SceneLoadMode::Add);
		Pass(0.1f);
		World.Find<UIInstaller>()->InstallBindings(Engine.Services());
	}

	// Sixty frames a second, rounded to the nearest: 2.05 seconds make 123 frames. Cutting off
	// could lose a frame to float error.
	void Pass(float seconds) { Engine.Frames(static_cast<int>(std::lround(seconds * 60))); }
};

} // namespace

TEST_F(EveningTest, StarsFlyAButtonGrowsAndNightFalls)
{
	// Somebody is hit. The stars go back to their pool and serve the next blow.
	SceneObject& thug = World.Create("Thug");
	thug.SetPosition({2, 1, -6});
	const EffectPreset stars{.Effect = EffectSelector("hitEffect"), .Lifetime = 0.5f, .Offset = {0, 1, 0}};
	const auto& invoker = thug.Add<EffectInvoker>(&Engine.Services());
	auto& pool = Engine.Services().Resolve<EffectsPoolsManger>().GetPool<EffectPoolableElement>(stars.Effect);
	invoker.PlayEffect(&stars);
	PoolableElement* flying = pool.GetActiveElements().at(0);
	// The thug's place (2, 1, -6) plus the offset (0, 1, 0).
	EXPECT_EQ(flying->Object().Position(), Vector3(2, 2, -6));
	EXPECT_TRUE(flying->Object().Find<ParticleSystem>()->IsPlaying());
	// Just longer than the lifetime of 0.5.
	Pass(0.6f);
	EXPECT_TRUE(pool.GetActiveElements().empty());
	invoker.PlayEffect(&stars);
	EXPECT_EQ(pool.GetActiveElements().at(0), flying);

	// The player presses a button.
	const auto popup = Engine.Services().Resolve<IPopupProvider>().Get<ForceUpdateViewModel>(true);
	popup->Show.Execute({});
	Pass(0.5f);
	const SceneObject& button = World.Find<ForceUpdateView>()->UpdateButton->Object();
	// The origin of the button's own rectangle, turned into a point of the screen. The same
	// finger, 1, is lifted below.
	Input::Current().Touch(1, button.Find<Rectangle>()->ToScreen({}));
	Pass(0.2f);
	EXPECT_EQ(button.LocalScale(), Vector3(1.1f, 1.1f, 1));
	Input::Current().Lift(1);
	Pass(0.2f);
	EXPECT_EQ(button.LocalScale(), Vector3::One);

	// Day fades to night, and the lamps come on.
	const SceneObject& sky = *World.FindObject("Sky");
	const Light& sun = *sky.Find<Light>();
	const Light& lamp = *World.FindObject("Bulb")->Find<Light>();
	Material& heaven = Live(sky.Find<MaterialsSwitcher>()->Material);
	// A copy from before the first switch, to compare the night with.
	const Color day = RenderSettings::Current().AmbientLight;
	EXPECT_FLOAT_EQ(sun.Intensity, 1.2f);
	EXPECT_FALSE(lamp.IsEnabled());
	sky.Find<VisualSetter>()->SwitchDuration = 2;
	VisualSetter::Next(); // evening
	// Lets the fade of two seconds end, so that the next one starts from a full evening.
	Pass(2.05f);
	VisualSetter::Next();
	Pass(1);
	// Halfway through the fade: the lamp has half of its 15, and the sun is midway between 0.7 and
	// its final 0.2.
	EXPECT_NEAR(sun.Intensity, 0.45f, 0.01f);
	EXPECT_NEAR(lamp.Intensity, 7.5f, 0.2f);
	Pass(1.05f);
	EXPECT_FLOAT_EQ(sun.Intensity, 0.2f);
	EXPECT_TRUE(lamp.IsEnabled());
	EXPECT_EQ(lamp.Intensity, 15);
	EXPECT_EQ(heaven.Floats[ShaderProperty("_Stars")], 1);
	EXPECT_LT(RenderSettings::Current().AmbientLight.b, day.b);
}
