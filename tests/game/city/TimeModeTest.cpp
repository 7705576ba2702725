/*
 * Loads the city scene and checks how it changes between day and night, with the quality level,
 * and when its state is saved and loaded. ComeToTheCity loads the scene anew at each call and
 * returns its time mode system, so what was found in the scene before should be looked up again
 * afterwards. The tests read the results from the global render settings and from the objects in
 * the scene.
 */
#include "engine/audio/AudioSource.h"
#include "engine/rendering/Light.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/rendering/RenderSettings.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/city/IEnvironmentService.h"
#include "game/city/daytime/TimeModeSystem.h"
#include "game/core/IPerformanceService.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"

// Day and night in content/city/City.json.

using namespace rooftop;

namespace {

struct TimeModeTest : UnitWorld
{
	TimeModeSystem& ComeToTheCity()
	{
		Scenes::Current().Load("City");
		Pass(0.1f);
		return *Scenes::Current().Find<TimeModeSystem>();
	}

	// An object that cannot be found by its name counts as switched off.
	static bool IsOn(std::string_view object) { return Scenes::Current().FindObject(object) != nullptr; }
};

} // namespace

TEST_F(TimeModeTest, TakeTurnsWheneverTheCityIsLoaded)
{
	const TimeMode first = ComeToTheCity().ActiveTimeMode();
	for (int visit = 0; visit < 2; ++visit)
	{
		const TimeModeSystem& sky = ComeToTheCity();
		// The first visit here must show the other mode and the second the first one again, for
		// example Day, then Night, then Day.
		EXPECT_EQ(sky.ActiveTimeMode() == first, visit == 1);
		EXPECT_EQ(sky.ActiveTimeMode(), Get<IEnvironmentService>().CurrentTimeMode());

		const bool isNight = sky.ActiveTimeMode() == TimeMode::Night;
		const RenderSettings& seen = RenderSettings::Current();
		EXPECT_EQ(seen.AmbientLight.b < 0.3f, isNight);
		// Sun in the settings stands for the main light, whichever it is: at night it has to
		// belong to the object called Moon.
		EXPECT_EQ(&seen.Sun->Object(), Scenes::Current().FindObject(isNight ? "Moon" : "Sun"));
		EXPECT_EQ(IsOn("Moon"), isNight);
		EXPECT_EQ(IsOn("Sun"), !isNight);
		EXPECT_EQ(IsOn("Bulb"), isNight);
	}
}

TEST_F(TimeModeTest, TheTownGlittersOnGoodPhonesOnly)
{
	ComeToTheCity();
	const auto* puddles = Scenes::Current().FindObject("Puddles")->Find<MeshRenderer>();
	auto& performance = Get<IPerformanceService>();
	performance.SetQualityLevel(QualityLevel::High);
	EXPECT_TRUE(puddles->IsEnabled());
	EXPECT_TRUE(IsOn("Steam"));
	// The level changes while the scene stays loaded, so the objects have to react at once and not
	// just at the next visit.
	performance.SetQualityLevel(QualityLevel::Low);
	EXPECT_FALSE(puddles->IsEnabled());
	EXPECT_FALSE(IsOn("Steam"));

	// The fountain is heard beside it.
	performance.SetQualityLevel(QualityLevel::Medium);
	const auto* splashing = Scenes::Current().FindObject("Splashing")->Find<AudioSource>();
	EXPECT_FALSE(splashing->IsPlaying());
	IUnit& hero = SpawnHero("Korvex");
	// The hero is put beside the fountain. Until then the sound must be silent, although the
	// quality level is already set.
	hero.Body().Transform().SetPosition({29, 0.2f, 19});
	Pass(0.5f);
	EXPECT_TRUE(splashing->IsPlaying());
}

TEST_F(TimeModeTest, AuthorsCaptureWhatTheySee)
{
	TimeModeSystem& sky = ComeToTheCity();
	auto& sign = *Scenes::Current().FindObject("CinemaSign")->Find<MeshRenderer>();
	auto& wall = Scenes::Current().Create("Wall").Add<MeshRenderer>();
	const auto paint = std::make_shared<Material>(Material{.Shader = "Paint"});
	wall.Materials = {paint};
	wall.LightmapIndex = 3;
	wall.LightmapScaleOffset = sign.LightmapScaleOffset = {0.5f, 0.5f, 0, 0};
	// The wall's shader, Paint, is not on this list, so its lightmap values are expected back
	// after loading, while those of the sign are not.
	sky.UnlitShaderNames = {"Neon"};
	sky.SaveTimeModeState(TimeMode::Day);

	// Each value is changed after saving, so what is found after loading can come from the saved
	// state alone: the index goes from 3 to 5 and must be 3 again.
	wall.Materials = {};
	wall.LightmapIndex = 5;
	wall.LightmapScaleOffset = sign.LightmapScaleOffset = {1, 1, 0, 0};
	RenderSettings::Current().HasFog = false;
	sky.LoadTimeModeState(TimeMode::Day);
	EXPECT_TRUE(RenderSettings::Current().HasFog);
	// Compares pointers: the wall gets the same material back, not an equal copy.
	EXPECT_EQ(wall.Materials[0], paint);
	EXPECT_EQ(wall.LightmapIndex, 3);
	EXPECT_EQ(wall.LightmapScaleOffset.x, 0.5f);
	EXPECT_EQ(sign.LightmapScaleOffset.x, 1) << "what glows by itself has no baked light";
}
