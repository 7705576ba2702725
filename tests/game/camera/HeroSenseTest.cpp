/*
 * Checks the hero's sense by the order in which its signals arrive. The fixture turns each signal
 * into a short word, and tests take the words so far and compare them with what the last step
 * should have told. Using the sense starts a search that takes the configured duration, after
 * which finds are marked and the end is told. Objects nearby also switch a launch button on, let
 * it pulse and switch it off. The wave that is drawn during the search is read from its render
 * feature and material.
 */
#include "engine/assets/Assets.h"
#include "engine/assets/LiveAssets.h"
#include "engine/physics/Rigidbody.h"
#include "engine/rendering/Material.h"
#include "engine/rendering/OutlineHighlight.h"
#include "engine/rendering/RenderFeature.h"
#include "engine/scene/Scenes.h"
#include "game/camera/IHeroSenseDetector.h"
#include "game/camera/sense/HeroSenseDetectorConfig.h"
#include "game/camera/sense/HeroSenseLootBoxes.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/EncounterSignals.h"
#include "game/signals/HeroSenseSignals.h"
#include "game/signals/IndicatorSignals.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"
#include "studio/rendering/IRenderPipelineRendererFeatureService.h"
#include "tests/Allocations.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace {

struct HeroSenseTest : UnitWorld
{
	// Declared before the listeners, so it outlives them and they have a list to write to until
	// they are gone.
	std::vector<std::string> Told;
	std::vector<Subscription> Listeners;
	IUnit& Hero = SpawnHero("Korvex");
	IHeroSenseDetector& Sense = *Hero.HeroSenseDetector();
	const HeroSenseDetectorConfig& Config = *Assets::Current().Get<HeroSenseDetectorConfig>("HeroSense");

	HeroSenseTest()
	{
		Listeners.push_back(Get<SignalBus>().Subscribe<HighlightLaunchResponseSignal>([this](const auto& signal) {
			// Indexed by the number of the response, so the order here has to match the enum's.
			constexpr const char* names[] = {"on", "pulse", "no pulse", "off"};
			Told.emplace_back(names[static_cast<int>(signal.Response)]);
		}));
		Note<ActivateEnemiesIndicatorSignal>("enemies");
		Note<ForceSpawnEncounterSignal>("encounter");
		Note<ScannerEffectEndedSignal>("end");
		Note<ShowAlertSignal>("mark");
		Note<HideAlertSignal>("no mark");
		Pass(0.1f);
	}

	template<class Signal>
	void Note(const char* name)
	{
		Listeners.push_back(Get<SignalBus>().Subscribe<Signal>([this, name] { Told.emplace_back(name); }));
	}

	// Takes the words and leaves the list empty, so each check sees just what happened since the
	// one before.
	std::vector<std::string> TakeTold() { return std::exchange(Told, {}); }

	HeroSenseChest& AddChest(float way)
	{
		SceneObject& chest = Scenes::Current().Instantiate(
			*Assets::Current().Get<SceneObject>("Chest"), {.Services = &Game.Engine.Services()});
		chest.SetPosition(ObjectOf(Hero).Position() + Vector3{0, 0, way});
		chest.Find<HeroSenseChest>()->Init("Chest");
		// Time for the detector to notice the chest, which tells "on".
		Pass(0.1f);
		return *chest.Find<HeroSenseChest>();
	}

	bool IsWaveSeen() { return Get<IRenderPipelineRendererFeatureService>().GetRendererFeature("HerosenseEffectPost")->IsActive; }
	float WaveRadius() { return Live(Assets::Current().Get<Material>("HeroSenseWave")).Floats[ShaderProperty("_Radius")]; }
};

} // namespace

TEST_F(HeroSenseTest, NothingIsFoundForAHeroWhoHasJustGone)
{
	Sense.HighlightObjectsOfInterest();
	// Stops one frame short of the end of the search, so the hero disappears right before its
	// result is due. Neither a find nor an end may be told then.
	Pass(Config.Duration - 1.0f / 60);
	Hero.Body().Transform().Destroy();
	Pass(1.0f / 60); // his last frame
	EXPECT_THAT(TakeTold(), IsEmpty());
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
}

TEST_F(HeroSenseTest, ALootBoxCallsForAttentionAndLightsUpForAWhile)
{
	HeroSenseChest& chest = AddChest(5);
	EXPECT_THAT(TakeTold(), ElementsAre("on"));
	// The button comes on at once but pulses only after this delay, if the hero has not used the
	// sense by then.
	Pass(Config.LocatorDelay);
	EXPECT_THAT(TakeTold(), ElementsAre("pulse"));

	Sense.HighlightObjectsOfInterest();
	EXPECT_THAT(TakeTold(), ElementsAre("no pulse"));
	// Nothing lights up when the search starts, since marks come with its result.
	EXPECT_FALSE(chest.IsHighlighted());
	Pass(Config.Duration + 0.1f);
	// Finds are marked before the end is told, and listeners may count on that order.
	EXPECT_THAT(TakeTold(), ElementsAre("mark", "end"));
	EXPECT_TRUE(chest.OutlineEffect()->IsHighlighted);
	Pass(9);
	EXPECT_THAT(TakeTold(), ElementsAre("no mark"));
	EXPECT_FALSE(chest.OutlineEffect()->IsHighlighted);

	chest.EnableHighlight();
	chest.Object().Destroy(); // taken
	Pass(0.1f);
	// Destroying a highlighted chest must clear both its mark and the button. Which goes first is
	// left open.
	EXPECT_THAT(TakeTold(), UnorderedElementsAre("mark", "no mark", "off"));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HeroSenseTest, WhatIsGoneIsNeitherCalledForNorShown)
{
	// Gone before the delay was over, so "pulse" is missing.
	AddChest(5).Object().Destroy();
	Pass(1);
	EXPECT_THAT(TakeTold(), ElementsAre("on", "off")) << "it left before the button called";

	HeroSenseChest& chest = AddChest(5);
	Sense.HighlightObjectsOfInterest();
	// Destroyed in the middle of a search: the button goes off and the search still ends, but
	// without a mark. There is no "no pulse" either, as the button had not begun to pulse.
	chest.Object().Destroy();
	Pass(2);
	EXPECT_THAT(TakeTold(), ElementsAre("on", "off", "end"));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HeroSenseTest, HearsAPhoneUntilSomebodyTakesIt)
{
	SceneObject& phone = Scenes::Current().Instantiate(
		*Assets::Current().Get<SceneObject>("RingingPhone"), {.Services = &Game.Engine.Services()});
	// Three times as far as the chests, and still found.
	phone.SetPosition(ObjectOf(Hero).Position() + Vector3{0, 0, 15});
	Pass(1);
	Sense.HighlightObjectsOfInterest();
	Pass(Config.Duration + 0.1f);
	EXPECT_THAT(TakeTold(), ElementsAre("on", "pulse", "no pulse", "mark", "end"));
	phone.Destroy();
	Pass(0.1f);
	EXPECT_THAT(TakeTold(), UnorderedElementsAre("no mark", "off"));
	EXPECT_THAT(Complaints(), IsEmpty());
}

TEST_F(HeroSenseTest, FindsEnemiesOrCallsForAnEncounter)
{
	// With nobody and nothing around, the search asks for an encounter instead of ending
	// empty-handed.
	Sense.HighlightObjectsOfInterest();
	Pass(1.1f);
	EXPECT_THAT(TakeTold(), ElementsAre("encounter", "end"));

	IUnit& thug = SpawnEnemy("Thug", {0, 0, 10});
	Pass(0.1f);
	Sense.HighlightObjectsOfInterest();
	Pass(1.1f);
	EXPECT_THAT(TakeTold(), ElementsAre("enemies", "end"));

	auto* mark = ObjectOf(thug).FindInChildren<IHeroSenseObject>();
	ASSERT_TRUE(mark);
	mark->EnableHighlight();
	// The outline shows through walls just while highlighted, so an enemy is not given away
	// afterwards.
	EXPECT_EQ(mark->OutlineEffect()->SeeThrough, SeeThroughMode::WhenHighlighted);
	mark->DisableHighlight();
	EXPECT_EQ(mark->OutlineEffect()->SeeThrough, SeeThroughMode::Never);
	EXPECT_THAT(TakeTold(), ElementsAre("mark", "no mark"));
}

TEST_F(HeroSenseTest, ItsWavesRunOneAfterAnotherAndEndWithIt)
{
	// The seconds one wave takes to cross its range. Half of that puts the radius at half the
	// range.
	const float sweep = Config.WaveRange / Config.WaveSpeed;
	ASSERT_GT(Config.WaveNumber, 1);
	Sense.HighlightObjectsOfInterest();
	Pass(sweep / 2);
	EXPECT_TRUE(IsWaveSeen());
	EXPECT_NEAR(WaveRadius(), Config.WaveRange / 2, 1);
	// One whole sweep later the radius is back at half, now in the second wave. The tolerance is
	// wider, as errors of whole frames add up.
	Pass(sweep);
	EXPECT_NEAR(WaveRadius(), Config.WaveRange / 2, 2) << "the second one";
	CountAllocations();
	// A running wave is updated every frame and must not allocate.
	Pass(0.2f);
	EXPECT_EQ(CountAllocations(), 0);

	SceneObject& sense = const_cast<SceneObject&>(*Scenes::Current().FindObject("HeroSense"));
	// Deactivating the object ends the wave at once, and the sense can be used again after it
	// comes back.
	sense.SetActive(false); // as a cutscene does
	EXPECT_FALSE(IsWaveSeen());
	sense.SetActive(true);
	Sense.HighlightObjectsOfInterest();
	EXPECT_TRUE(IsWaveSeen());
	Pass(sweep * static_cast<float>(Config.WaveNumber) + 0.2f);
	EXPECT_FALSE(IsWaveSeen());
}

TEST(HeroSenseDetectorConfig, GivesTheShaderTheWidthOfItsLine)
{
	HeroSenseDetectorConfig config;
	config.HeroSenseWaveWidth = HeroSenseDetectorConfig::MinWaveWidth;
	// The shader's number runs against the configured width: the narrowest wave gives 20, and one
	// as wide as the whole range gives 0.
	EXPECT_EQ(config.WaveWidth(), 20);
	config.HeroSenseWaveWidth = config.WaveRange;
	EXPECT_EQ(config.WaveWidth(), 0);
}
