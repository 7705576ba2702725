/*
 * Checks how the quality level is chosen for a phone, what it changes in screen and graphics, and
 * how things in the scene follow it. The device and the screen are told what to be, the service
 * turns that into settings, and the components placed by the fixture switch sounds, objects,
 * outlines and renderers on or off. Some of them also depend on distance or on the player being
 * near, so those tests move things or let time pass before they look.
 */
#include "engine/audio/AudioSource.h"
#include "engine/cameras/Camera.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/physics/SphereCollider.h"
#include "engine/rendering/GraphicsSettings.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/rendering/OutlineHighlight.h"
#include "engine/rendering/Screen.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Scenes.h"
#include "game/core/quality/PerformanceDependants.h"
#include "game/core/quality/PerformanceService.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/GameState.h"
#include "studio/effects/EffectPoolableElement.h"
#include "studio/effects/EffectsPoolsManger.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

struct QualityTest : UnitWorld
{
	// What the scene holds from its start.
	template<class T>
	T& Place(SceneObject& object, const std::function<void(T&)>& author = [](T&) {})
	{
		// The order matters: the author's values are filled in before the services are injected,
		// so the component finds its fields set when it begins to follow the quality.
		T& component = object.Add<T>();
		author(component);
		_services.push_back(Game.Engine.Services().Inject(component));
		return component;
	}

	SceneObject& Thing = Scenes::Current().Create("Thing");
	IPerformanceService& Performance = Get<IPerformanceService>();

private:
	// Keeps what Inject returns for as long as the fixture lives.
	std::vector<Belongings> _services;
};

} // namespace

TEST_F(QualityTest, EachPhoneStartsAtTheLevelThatItCanBear)
{
	struct Case
	{
		float GraphicsMemory;
		float Frequency;
		int Memory;
		QualityLevel Level;
	};
	DeviceFacts& phone = DeviceStandIn::Current().Told;
	// One weak value is enough to lower the level: the fourth phone has the graphics and the
	// processor of the second, but 1024 of memory make it Low.
	for (const Case& known : {Case{2048, 2000, 4096, QualityLevel::Medium}, Case{8192, 3000, 8192, QualityLevel::High},
			 Case{1024, 2000, 4096, QualityLevel::Low}, Case{8192, 3000, 1024, QualityLevel::Low},
			 Case{2048, 0, 4096, QualityLevel::Low}}) // one that doesn't tell counts as one gigahertz
	{
		phone.GraphicsMemory = known.GraphicsMemory;
		phone.ProcessorFrequency = known.Frequency;
		// From megabytes to bytes: 4096 becomes 4294967296, which doesn't fit in 32 bits. Hence
		// the wider type before the shift.
		phone.TotalMemory = std::int64_t(known.Memory) << 20;
		// The level is chosen when the service is created, so each phone needs a new one.
		const auto service = Game.Engine.Services().Create<PerformanceService>();
		EXPECT_EQ(service->CurrentQualityLevel(), known.Level) << known.GraphicsMemory << " " << known.Memory;
	}
}

TEST_F(QualityTest, ThePhoneFollowsTheChosenLevelWhichIsRemembered)
{
	// Both are references, so the checks below see the changes without fetching them again.
	const Screen& screen = Screen::Current();
	const GraphicsSettings& graphics = GraphicsSettings::Current();
	EXPECT_TRUE(screen.StaysOn);
	EXPECT_EQ(screen.TargetFrameRate, 60);
	EXPECT_EQ(screen.Width, 2400);

	Performance.SetQualityLevel(QualityLevel::Low);
	EXPECT_EQ(Performance.CurrentQualityLevel(), QualityLevel::Low);
	EXPECT_EQ(graphics.Preset, 1);
	EXPECT_EQ(graphics.TextureLimit, 1);
	EXPECT_FLOAT_EQ(graphics.LodBias, 0.7f);
	EXPECT_EQ(screen.Width, 1800); // 300 of its 400 dots per inch

	// The preset falls to 0, but the level that is reported and stored stays Low, so the next
	// start doesn't find ExtraLow.
	Performance.SetQualityLevel(QualityLevel::ExtraLow); // which the game leaves by itself
	EXPECT_EQ(Performance.CurrentQualityLevel(), QualityLevel::Low);
	EXPECT_EQ(graphics.Preset, 0);
	EXPECT_EQ(Get<IGameStateStorage>().Get().QualityLevel, QualityLevel::Low);
}

TEST_F(QualityTest, ADenseScreenIsDrawnAsDenseAsTheLevelWants)
{
	struct Case
	{
		float Density;
		float Scale;
		int Target;
		int Width;
	};
	// The smaller of the scale and the target divided by the density counts, not their product:
	// 0.5 and 200 / 400 give 1200 of 2400 dots, not 600. A target of 0 sets no limit, and one
	// above the density, such as 480, doesn't enlarge the picture.
	for (const Case& known : {Case{400, 0.5f, 400, 1200}, Case{400, 0.5f, 200, 1200}, Case{400, 1, 300, 1800},
			 Case{400, 0.5f, 0, 1200}, Case{400, 1, 480, 2400}})
	{
		Screen::Current().Dpi = known.Density;
		PerformanceSettingsData settings = Performance.CurrentPerformanceSettings();
		settings.ResolutionScale = known.Scale;
		settings.TargetDPI = known.Target;
		Performance.SetPerformanceSettings(settings);
		EXPECT_EQ(Screen::Current().Width, known.Width) << known.Scale << " " << known.Target;
		EXPECT_FLOAT_EQ(Performance.ResolutionScaleFactor(), static_cast<float>(known.Width) / 2400);
	}
}

TEST_F(QualityTest, ThingsAndSoundsAreThereOnlyWhereThePhoneBearsThem)
{
	AudioSource& music = Thing.Add<AudioSource>();
	SceneObject& fountain = Scenes::Current().Create("Fountain");
	AudioSource& water = fountain.Add<AudioSource>();
	// Makes the water a sound with a place in the scene, which is silent until the player comes
	// near. The music has no place and plays at once.
	water.SpatialBlend = 1;
	Place<PerformanceDependantAudioSource>(Thing, [&](auto& sound) { sound.AudioSource = music; });
	auto& near = Place<PerformanceDependantAudioSource>(fountain, [&](auto& sound) { sound.AudioSource = water; });
	SceneObject& birds = Scenes::Current().Create("Birds");
	Place<PerformanceDependantSceneObject>(Thing, [&](auto& object) {
		object.SceneObject = birds;
		object.MinimalQualityLevel = QualityLevel::High;
	});
	EXPECT_TRUE(music.IsEnabled());
	EXPECT_FALSE(water.IsEnabled());
	EXPECT_FALSE(birds.IsActive());

	SceneObject& hero = Scenes::Current().Create("Hero");
	hero.SetLayer(Layers::Current().Find("Player"));
	auto& body = hero.Add<SphereCollider>();
	// Called directly, so no physics has to run. The collider is on the player's layer, as the
	// real one would be.
	near.WhenTriggerEntered(body);
	EXPECT_TRUE(water.IsEnabled());
	near.WhenTriggerLeft(body);
	EXPECT_FALSE(water.IsEnabled());

	Performance.SetQualityLevel(QualityLevel::High);
	EXPECT_TRUE(birds.IsActive());
	// The component still follows the quality after its object is gone, and a change of level
	// mustn't make it complain.
	birds.Destroy();
	Performance.SetQualityLevel(QualityLevel::Low);
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

TEST_F(QualityTest, OutlinesAndExpensiveShadersGoWithTheQuality)
{
	const Vector3 camera = Camera::FindMain()->Object().Position();
	auto& outline = Thing.Add<OutlineHighlight>();
	// At this level an outline shows at 19 from the camera but not at 30. At High it shows at 30
	// as well.
	Thing.SetPosition(camera + Vector3(0, 0, 19));
	auto& wall = Thing.Add<MeshRenderer>();
	auto& puddle = Thing.Add<MeshRenderer>();
	// Two renderers on one object that differ in their shader. Just the one with the puddles goes
	// with the quality, and the wall stays even at Low.
	wall.Materials.Add(std::make_shared<Material>(Material{.Shader = "Wall"}));
	puddle.Materials.Add(std::make_shared<Material>(Material{.Shader = "Puddles"}));
	Place<PerformanceDependantOutline>(Thing);
	Place<PerformanceDependantRenderer>(Thing);
	// The outline isn't updated at once when something moves, so each change is given 0.6 seconds.
	Pass(0.6f);
	EXPECT_TRUE(outline.IsEnabled());
	EXPECT_FALSE(puddle.IsEnabled());

	Thing.SetPosition(camera + Vector3(0, 0, 30));
	Pass(0.6f);
	EXPECT_FALSE(outline.IsEnabled());
	Performance.SetQualityLevel(QualityLevel::High);
	Pass(0.6f);
	EXPECT_TRUE(outline.IsEnabled());
	EXPECT_TRUE(puddle.IsEnabled());
	Performance.SetQualityLevel(QualityLevel::Low);
	Pass(0.6f);
	EXPECT_FALSE(outline.IsEnabled());
	EXPECT_FALSE(puddle.IsEnabled());
	EXPECT_TRUE(wall.IsEnabled());
}

TEST_F(QualityTest, EffectsLeaveOutWhatThePhoneCantBear)
{
	Performance.SetQualityLevel(QualityLevel::Low);
	// Taken from its pool while the level is Low, so it comes without its water. The same element
	// gets it back when the level rises, without a new retrieval.
	const auto* jet = Get<EffectsPoolsManger>().RetrieveElement<EffectPoolableElement>(EffectSelector("FountainJet"));
	const auto& water = *jet->Object().FindInChildren<MeshRenderer>();
	EXPECT_FALSE(water.IsEnabled());
	Performance.SetQualityLevel(QualityLevel::High);
	EXPECT_TRUE(water.IsEnabled());
}
