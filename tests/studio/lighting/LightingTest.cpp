/*
 * Checks how the sky, the lamps, the sun and the materials blend between times of day. The palette
 * tests build a setter on an inactive object, drive it through the static Next or by letting time
 * pass, and compare the calls that NotedVisuals wrote down as text. The lamp and switcher tests
 * call Prepare and then SetVisual by hand, in that order, since Prepare gives the two ends that
 * SetVisual blends between.
 */
#include "base/text/Format.h"
#include "engine/assets/LiveAssets.h"
#include "engine/rendering/Light.h"
#include "engine/rendering/RenderSettings.h"
#include "engine/scene/Scenes.h"
#include "studio/lighting/AmbientSwitcher.h"
#include "studio/lighting/DirectionLightSwitcher.h"
#include "studio/lighting/FlashLampSwitcher.h"
#include "studio/lighting/FlashLightController.h"
#include "studio/lighting/MaterialsSwitcher.h"
#include "studio/lighting/VisualSetter.h"
#include "tests/studio/RunsFixture.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace rooftop {

// Notes what it is told.
class NotedVisuals : public VisualProvider
{
public:
	std::vector<std::string> Heard;

	void Prepare(std::shared_ptr<const Palette> newPalette) override
	{
		// The base goes first because it sets the two palettes read below. newPalette is moved
		// from here and must not be used afterwards.
		VisualProvider::Prepare(std::move(newPalette));
		Heard.push_back(Format("{0} to {1}", _previousPalette->Time, _currentPalette->Time));
	}
	void SetVisual(float value) override { Heard.push_back(Format("{0:0.0}", value)); }
	void SaveToPalette() override { Heard.push_back(Format("save {0}", PaletteForSave->Time)); }

	// Empties the record as it returns it, so an expectation sees just what came since the
	// previous Take.
	std::vector<std::string> Take() { return std::exchange(Heard, {}); }

	DESCRIBED(NotedVisuals)
};
DESCRIBE_DERIVED(NotedVisuals, VisualProvider)

class LightingTest : public RunsFixture
{
protected:
	VisualSetter& AddSetter(bool isAutomatic = false)
	{
		SceneObject& sky = Scenes::Current().Create("Sky");
		// The object stays inactive until the setter has its provider and palettes, so that
		// nothing starts on a half-filled component.
		sky.SetActive(false);
		auto& setter = sky.Add<VisualSetter>();
		setter.AutoSetVisual = isAutomatic;
		// The expected notes 0.0, 0.5, 1.0 depend on this: a frame has to cover half of the
		// duration.
		setter.SwitchDuration = 0.2f;
		setter.Provider = Provider = sky.Add<NotedVisuals>();
		for (TimeState time : {TimeState::Morning, TimeState::Day, TimeState::Night})
			setter.Palettes.Add(std::make_shared<const Palette>(Palette{.Time = time}));
		sky.SetActive(true);
		return setter;
	}

	FlashLightController& AddLamp()
	{
		SceneObject& lamp = Scenes::Current().Create("Lamp");
		lamp.SetActive(false);
		auto& controller = lamp.Add<FlashLightController>();
		controller.Flashlight = {lamp.Add<Light>()};
		lamp.SetActive(true);
		return controller;
	}

	// Folds two facts into one number: -1 means the light is disabled, while 0 means it is enabled
	// but dark. Needs at least one flashlight in the list.
	static float IntensityOf(const FlashLightController& lamp)
	{
		const Light& light = *lamp.Flashlight[0];
		return light.IsEnabled() ? light.Intensity : -1;
	}

	Ref<NotedVisuals> Provider;
};

TEST_F(LightingTest, PalettesFollowEachOtherFromRunToRun)
{
	VisualSetter& setter = AddSetter();
	Pass(0.5);
	EXPECT_THAT(Provider->Take(), IsEmpty());
	// The blend starts within the call, so its first step is noted before a frame runs. With no
	// earlier palette, Night stands at both ends.
	setter.UpdateVisual(setter.Palettes[2]);
	EXPECT_THAT(Provider->Take(), ElementsAre("Night to Night", "0.0"));
	// Next goes on from its own remembered place, not from the palette just shown: after Night it
	// would be Morning, yet Day comes.
	VisualSetter::Next();
	Pass(0.5);
	EXPECT_THAT(Provider->Take(), ElementsAre("Night to Day", "0.0", "0.5", "1.0")) << "the old blend ended";
	setter.UpdateCurrentPalette();
	EXPECT_THAT(Provider->Take(), ElementsAre("save Day"));

	// The place outlives the run. Day was the last, so the new setter goes to Night and then wraps
	// round to Morning.
	Restart();
	VisualSetter& next = AddSetter();
	// An instant switch makes a single step at 1.0 and skips those between.
	next.InstantSwith = true;
	VisualSetter::Next();
	VisualSetter::Next();
	EXPECT_THAT(Provider->Take(), ElementsAre("Night to Night", "1.0", "Night to Morning", "1.0"));
	next.SwitchMethod = SwitchMethod::None;
	VisualSetter::Next();
	EXPECT_THAT(Provider->Take(), IsEmpty());
}

TEST_F(LightingTest, TheDayGoesOnByItself)
{
	AddSetter(true);
	Pass(1);
	EXPECT_THAT(Provider->Take(), ElementsAre("Morning to Morning", "0.0", "0.5", "1.0", "Morning to Day",
		"0.0", "0.5", "1.0", "Day to Night", "0.0", "0.5"));
	VisualSetter::Next();
	Provider->Take();
	// Next has cut into the automatic cycle. Two cycles side by side would start more than two
	// blends in this time.
	Pass(0.8);
	EXPECT_EQ(std::ranges::count(Provider->Take(), "0.0"), 2) << "still one after another";
}

TEST_F(LightingTest, LampsBurnAtNight)
{
	FlashLightController& early = AddLamp();
	EXPECT_EQ(IntensityOf(early), 1) << "nobody switches it";
	// From here on a switcher exists, and a lamp added by day comes up disabled instead of keeping
	// its own intensity of 1.
	auto& lamps = Scenes::Current().Create("Lamps").Add<FlashLampSwitcher>();
	FlashLightController& lamp = AddLamp();
	EXPECT_EQ(IntensityOf(lamp), -1);

	lamps.Prepare(TimeState::Day, TimeState::Night);
	EXPECT_EQ(IntensityOf(lamp), 0);
	lamps.SetVisual(0.5f);
	FlashLightController& late = AddLamp();
	EXPECT_EQ(IntensityOf(late), 1) << "left as it is until the next step";
	// Progress is held at 1, so 2 gives the full 15 rather than 30. This step also picks up the
	// lamp that was added halfway.
	lamps.SetVisual(2);
	EXPECT_EQ(IntensityOf(lamp), 15);
	EXPECT_EQ(IntensityOf(late), 15);

	// Night to Night stays at full strength at 0.5 too, with no dip in between.
	lamps.Prepare(TimeState::Night, TimeState::Night);
	lamps.SetVisual(0.5f);
	EXPECT_EQ(IntensityOf(lamp), 15);
	EXPECT_NE(IntensityOf(AddLamp()), -1);

	lamps.Prepare(TimeState::Night, TimeState::Day);
	EXPECT_EQ(IntensityOf(lamp), 15);
	// The step after this has to cope with a lamp that is gone. For the one left, 15 * (1 - 0.8) =
	// 3.
	late.Object().Destroy();
	Pass(0.1);
	lamps.SetVisual(0.8f);
	EXPECT_FLOAT_EQ(IntensityOf(lamp), 3);
}

TEST_F(LightingTest, SwitchersBlendWhatTheyKnow)
{
	SceneObject& sky = Scenes::Current().Create("Sky");
	auto& ambient = sky.Add<AmbientSwitcher>();
	ambient.Prepare({0, 0, 0, 1}, {1, 0.5f, 0, 1});
	ambient.SetVisual(0.5f);
	EXPECT_EQ(RenderSettings::Current().AmbientLight, Color(0.5f, 0.25f, 0, 1));

	auto& sun = sky.Add<DirectionLightSwitcher>();
	sun.DirLight = sky.Add<Light>();
	sun.Prepare({{0, 0, 0}, 0, {0, 0, 0, 1}}, {{90, 180, 0}, 2, {1, 1, 1, 1}});
	sun.SetVisual(0.5f);
	EXPECT_EQ(sky.Rotation(), Quaternion::FromEuler({45, 90, 0}));
	EXPECT_EQ(sun.DirLight->Intensity, 1);
	// Progress is held at 1 here as well, so the intensity stops at the target of 2.
	sun.SetVisual(7);
	EXPECT_EQ(sun.DirLight->Intensity, 2);

	const ShaderProperty tint("_Tint"), fog("_Fog");
	auto& clouds = sky.Add<MaterialsSwitcher>();
	clouds.Material = std::make_shared<const Material>(Material{.Floats = {{fog, 0.5f}}});
	// The fog colour stands in the second set alone, so it is left out and one colour field
	// remains. The fog float is in both and goes from 1 to 0, which makes 0.75 at a quarter.
	clouds.Prepare({{{tint, {1, 1, 1, 1}}}, {{fog, 1}}}, {{{tint, {0, 0, 0, 1}}, {fog, {}}}, {{fog, 0}}});
	clouds.SetVisual(0.25f);
	// The blend writes to the live copy of the material, which is why the authored fog is still
	// 0.5 at the end.
	EXPECT_EQ(Live(clouds.Material).Colors[tint], Color(0.75f, 0.75f, 0.75f, 1));
	EXPECT_EQ(clouds.GetColorFields().Count(), 1);
	EXPECT_EQ(clouds.GetFloatFields()[0].Value, 0.75f);
	EXPECT_EQ(*clouds.Material->Floats.Find(fog), 0.5f) << "what was authored stays";
}

} // namespace rooftop
