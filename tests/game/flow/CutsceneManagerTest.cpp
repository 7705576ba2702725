/*
 * Checks what a cutscene takes from the game and gives back: the camera, the units that play in it
 * and the notice that it is over. The fixture prepares a film, adds rebinders that merely count
 * themselves, and plays it in a flow while the tests let time pass. Every way to the end is
 * covered: playing through, being skipped, being destroyed, and failing because somebody is
 * missing. The last test goes through the films of the loaded content.
 */
#include "base/container/Container.h"
#include "base/ids/GameObjectAssetId.h"
#include "engine/assets/Assets.h"
#include "engine/cameras/Camera.h"
#include "engine/flow/Flows.h"
#include "engine/physics/BoxCollider.h"
#include "engine/rendering/LineRenderer.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/timeline/TimelinePlayer.h"
#include "game/camera/CameraType.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/flow/ICutsceneManager.h"
#include "game/flow/cutscenes/Cutscene.h"
#include "game/flow/cutscenes/UnitCutsceneRebinder.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitPreset.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

// Counts the rebinders that were bound and not yet completed. It is global and nothing resets it
// between tests, so each test that adds things has to end at 0.
int ThingsInCutscene = 0;

struct ThingRebinder final : ICutsceneRebinder
{
	bool IsThere = true;

	// Whoever isn't there throws before he is counted, and Complete passes over him too. With one
	// there and one missing, the count goes to 1 and back to 0, even if both are completed.
	void Rebind(TimelinePlayer&) override
	{
		if (!IsThere)
			throw InvalidOperationException("Nobody is there.");
		++ThingsInCutscene;
	}
	void Complete() override
	{
		if (IsThere)
			--ThingsInCutscene;
	}

	DESCRIBED(ThingRebinder)
};

const GameObjectAssetId PhoneCall("timeline_phone");

} // namespace

DESCRIBE_DERIVED(ThingRebinder, ICutsceneRebinder, IsThere)

struct CutsceneManagerTest : UnitWorld
{
	// With one thing after another, there or not.
	void Play(std::initializer_list<bool> things)
	{
		// The cutscene's object has to exist before rebinders can be added to it, and they have to
		// be there before it plays.
		Cutscenes.PrepareCutscene(PhoneCall);
		for (bool isThere : things)
		{
			auto thing = Make<ThingRebinder>();
			thing->IsThere = isThere;
			Cutscenes.FindCutsceneObject(PhoneCall)->Find<Cutscene>()->Rebinders.Add(std::move(thing));
		}
		_flows.Start(Cutscenes.PlayCutscene(PhoneCall));
	}

	bool IsSeenAsInPlay() { return Get<ICameraManager>().GetCamera(CameraType::Game)->IsActive(); }

	IUnit& Hero = SpawnHero("Korvex");
	ICutsceneManager& Cutscenes = Get<ICutsceneManager>();
	int Completed = 0;
	// Members are initialised in the order they are declared, so Cutscenes and Completed must
	// stand above this one, which subscribes to the first and counts in the second.
	Subscription Listening = Cutscenes.OnComplete.Subscribe([this] { ++Completed; });

private:
	// Declared last and so destroyed first: a flow that still runs ends before the counter and the
	// subscription are gone.
	Flows _flows;
};

TEST_F(CutsceneManagerTest, TheGameGetsBackWhatACutsceneTook)
{
	Play({true, true});
	Pass(1);
	EXPECT_FALSE(IsSeenAsInPlay());
	EXPECT_EQ(ThingsInCutscene, 2);
	EXPECT_EQ(Completed, 0);
	Pass(4);
	EXPECT_TRUE(IsSeenAsInPlay());
	EXPECT_EQ(ThingsInCutscene, 0);
	EXPECT_EQ(Completed, 1);

	Play({true});
	// No time passes after Play here, so the rebinders must be completed and the end told within
	// this very call.
	Cutscenes.ForceDestroyAllCutscenes();
	EXPECT_EQ(ThingsInCutscene, 0);
	EXPECT_EQ(Completed, 2);
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

TEST_F(CutsceneManagerTest, WhoeverIsCalledIsSeenFromTheFrontUnlessAWallStandsThere)
{
	const auto isSeenFromTheFront = [&] {
		Play({});
		Pass(0.1f);
		const Vector3 camera = Cutscenes.FindCutsceneObject(PhoneCall)->FindChild("Camera")->Position();
		// Projects the way from hero to camera onto his view: more than 1.5 m ahead counts as the
		// front, while a camera beside or behind him gives about 0 or less.
		return Dot(camera - Hero.Body().Position(), Hero.Body().Forward()) > 1.5f;
	};
	EXPECT_TRUE(isSeenFromTheFront());
	Hero.Body().SetForward({-1, 0, 0});
	EXPECT_TRUE(isSeenFromTheFront());
	SceneObject& wall = Scenes::Current().Create("Wall");
	// He looks along -x now, so the box, 0.2 thick in x and 10 wide in z, stands across his view
	// 1.5 m ahead, just where the camera would have to be beyond it.
	wall.SetPosition(Hero.Body().Position() + Hero.Body().Forward() * 1.5f);
	wall.Add<BoxCollider>().Size = {0.2f, 5, 10};
	wall.SetLayer(Layers::Current().Find(LayerName::Environment));
	EXPECT_FALSE(isSeenFromTheFront());
}

TEST_F(CutsceneManagerTest, AClipSaysHowFastACutscenePlays)
{
	const GameObjectAssetId victory("BossBeaten");
	Cutscenes.PrepareCutscene(victory);
	const auto& timeline = *Cutscenes.FindCutsceneObject(victory)->Find<TimelinePlayer>();
	Flows playing;
	playing.Start(Cutscenes.PlayCutscene(victory));
	Pass(1);
	const double before = timeline.Time();
	Pass(0.5f);
	// Half a second moves the film by a quarter, so it runs at half speed. The difference is
	// measured, so that a late start doesn't count.
	EXPECT_NEAR(timeline.Time() - before, 0.25, 0.03);
	Pass(3);
	EXPECT_EQ(Completed, 1);
}

TEST_F(CutsceneManagerTest, WhereSomebodyIsMissingTheGameGoesOnWithoutIt)
{
	Play({true, false});
	// Nothing has passed since Play: the failure gives the camera back at once, but the end is
	// told only in a later frame.
	EXPECT_TRUE(IsSeenAsInPlay());
	EXPECT_EQ(Completed, 0) << "whoever started it listens only now";
	Pass(0.1f);
	EXPECT_EQ(Completed, 1);
	EXPECT_EQ(ThingsInCutscene, 0);
	EXPECT_THAT(Complaints(), testing::SizeIs(1));
}

TEST_F(CutsceneManagerTest, AProxyMayPlayAnEnemyWhoIsHiddenMeanwhile)
{
	Assets::Current().Load("tests/content/cutscenes");
	const GameObjectAssetId standIn("StandIn");
	IUnit& thug = SpawnEnemy("Thug", {0, 0, 5});
	const auto isHidden = [&] { return thug.State().Attributes().Has(UnitAttribute::Invisible); };
	Pass(0.1f);
	Cutscenes.PrepareCutscene(standIn);
	// Read before the film plays, this is where the thug has to stand when it is over.
	const Vector3 end = Cutscenes.FindCutsceneObject(standIn)->FindChild("Thug")->Position();
	Flows playing;
	playing.Start(Cutscenes.PlayCutscene(standIn));
	Pass(0.5f);
	EXPECT_TRUE(isHidden());
	Pass(0.6f);
	EXPECT_FALSE(isHidden());
	EXPECT_LT(Distance(thug.Body().Position(), end), 0.5f);
	EXPECT_EQ(Completed, 1);
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

// The laboratory's film keeps its camera: a hero hangs on it.
TEST_F(CutsceneManagerTest, AfterACutsceneNothingOfItIsSeenAndNoCameraDraws)
{
	int films = 0;
	for (const auto& written : Assets::Current().All<AbstractCutscene>())
	{
		const GameObjectAssetId film(written->Object().Name());
		if (film == GameObjectAssetId("timeline_performance"))
			continue;
		SCOPED_TRACE(film.View());
		++films;
		Cutscenes.PrepareCutscene(film);
		const SceneObject& stage = *Cutscenes.FindCutsceneObject(film);
		// A film may need a boss who isn't in this world. One is spawned from the preset the film
		// names, so that its part can be bound.
		if (const auto* cutscene = stage.Find<Cutscene>())
			for (const Owned<ICutsceneRebinder>& part : cutscene->Rebinders)
				if (const auto* role = dynamic_cast<const UnitCutsceneRebinder*>(part.Get()))
					if (const auto* boss = dynamic_cast<const CutsceneEnemyUnitProvider*>(role->UnitProvider.Get()); boss && !boss->Unit())
						SpawnEnemy(boss->Preset->Id.View(), {0, 0, 9});
		Flows playing;
		playing.Start(Cutscenes.PlayCutscene(film));
		Pass(0.1f);
		// Skipping after a few frames leaves the film far from its own end, so hiding things can't
		// be left to its last frames.
		Cutscenes.SkipCutscene(film);
		Pass(0.1f);
		for (const Renderer* shown : stage.FindAllInChildren<Renderer>())
		{
			const auto* line = dynamic_cast<const LineRenderer*>(shown);
			// A renderer may go on running only if it is a line whose start colour has no alpha,
			// since nothing of that is seen.
			EXPECT_FALSE(shown->IsRunning() && !(line && line->StartColor.a == 0)) << shown->Object().Path();
		}
		for (const Camera* camera : stage.FindAllInChildren<Camera>())
			EXPECT_FALSE(camera->IsRunning());
	}
	// Without this the test would pass even if no film were found.
	EXPECT_GT(films, 5);
}
