/*
 * Plays one mission built from test content and checks its effects while it runs. The two stage
 * types let that content put single phases, or a whole other mission, into a stage. The fixture
 * loads the content and puts it in the place of the campaign's first mission before the level is
 * set. The test then goes through the mission in its own order, from the street over the cutscene
 * to the victory, and each wait brings about the state that the checks after it read.
 */
#include "base/ids/DistrictId.h"
#include "engine/assets/Assets.h"
#include "engine/cameras/Camera.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/Scenes.h"
#include "engine/timeline/TimelinePlayer.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/city/CarType.h"
#include "game/city/IDistrictAreas.h"
#include "game/city/RoadSystemMask.h"
#include "game/city/roads/Road.h"
#include "game/city/roads/RoadsSystemService.h"
#include "game/flow/ICutsceneManager.h"
#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/stages/IStage.h"
#include "game/movement/IUnitBody.h"
#include "game/units/UnitSkin.h"
#include "studio/scene/IGameObjectRegistry.h"
#include "tests/play/PlayedGame.h"

using namespace rooftop;
using testing::IsEmpty;

namespace {

// Phases that no stage has.
struct PhasesStage : IStage
{
	PhaseConfigs Phases = Empty;

	void AddPhases(const std::shared_ptr<const IMissionInfo>&, PhaseConfigs& phases) const override
	{
		for (const Owned<IPhaseConfig>& phase : Phases)
			AddPhase(phases, phase);
	}

	DESCRIBED(PhasesStage)
};

// A whole mission as a part of another.
struct KindStage : IStage
{
	Owned<MissionConfig> Mission;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override
	{
		// The inner mission writes into the same list, so its phases stand between those of the
		// stages before and after this one. Mission has to be set.
		Mission->AddPhases(mission, phases);
	}

	DESCRIBED(KindStage)
};

struct RehearsalTest : GameRuns
{
	// Game is a member, so it has started and logged in before this body runs.
	RehearsalTest()
	{
		Assets::Current().Load("tests/content/rehearsal");
		// The database gives its entry as const. It is changed in place, so that the game itself
		// meets the rehearsal when it asks for mission 1.
		auto& first = const_cast<MissionDatabaseEntry&>(Game.Get<ICampaignMissionDatabase>()->GetMission(1));
		first.MissionPrefabs = {GameObjectAssetId("RehearsalMission")};
		first.MissionPoints = {SpawnPointId("HarborStreetSouth")};
		// Only after the entry is changed, so that the level is set with the new mission in it.
		Game.Get<IDebugOptionsPanel>()->Use("SetLevel = 1; Set Level");
	}

	// Null until the clone is in the scene, so the function itself can serve Until as its
	// condition.
	static SceneObject* Stage() { return Scenes::Current().FindObject("Rehearsal(Clone)"); }

	PlayedGame Game{Folder};
};

} // namespace

// Completes the DESCRIBED inside each type with its base and the field that it adds.
DESCRIBE_DERIVED(PhasesStage, IStage, Phases)
DESCRIBE_DERIVED(KindStage, IStage, Mission)

TEST_F(RehearsalTest, AMissionWithEverythingThatOthersDontHave)
{
	const auto& registry = *Game.Get<IGameObjectRegistry>();
	Game.Play();
	ASSERT_TRUE(Game.Until([&] { return !registry.FindGameObjects("HarborStreetSouth_MissionEnvironment").empty(); }));
	const auto& roads = dynamic_cast<RoadsSystemService&>(*Game.Get<IRoadsSystemService>());
	Game.Engine.Frames(60);
	// The road is drawn at random, so this holds for every draw only if the mission's cars keep to
	// the route of this mask.
	EXPECT_THAT(Assets::Current().Get<RoadSystemMask>("WestRound")->Route.Items(),
		testing::Contains(roads.GetRandomRoadAndLane(CarType::Mission).Road->From)) << "nobody else drives there";
	ASSERT_TRUE(Game.Until(&Stage)) << Game.Reporter->Situation();
	SceneObject& stage = *Stage();
	const Vector3 place = stage.Position();
	EXPECT_LT(Distance(Game.Hero()->Body().Position(), place + Vector3{3, 0, 0}), 0.5f) << "where he is to stand";

	// Asks the timeline for its time instead of counting frames, because slow time would make the
	// count wrong. The checks below belong to this moment of the cutscene.
	ASSERT_TRUE(Game.Until([&] { return stage.Find<TimelinePlayer>()->Time() > 1.2; })) << "time is slow after the last blow";
	const auto& cameras = *Game.Get<ICameraManager>();
	const SceneObject& camera = cameras.GetCamera(CameraType::CutsceneCamera)->Transform();
	EXPECT_LT(Distance(camera.Position(), place + Vector3{2, 5, 0}), 0.1f) << camera.Position().ToString();
	// The main camera has to stand where the cutscene's camera stands, or the player would see
	// something else.
	EXPECT_LT(Distance(cameras.MainCamera()->Object().Position(), camera.Position()), 0.1f);
	EXPECT_EQ(cameras.MainCamera()->CullingMask, LayerMask::Everything) << "or the screen would be dark";
	// The storage gives an interface; the cast gets from it to the component, and so to its object
	// in the scene.
	const auto* smoke = dynamic_cast<Component*>(Game.Get<IDistrictLockersStorage>()->Find(DistrictId("Chinatown")));
	EXPECT_LT(smoke->Object().FindChild("Smoke")->LocalScale().y, 0.6f);
	EXPECT_FALSE(stage.FindChild("Parcel")->IsActive());
	// An ASSERT, since the next line uses the object without asking again.
	ASSERT_TRUE(stage.FindChild("Crate(Clone)"));
	EXPECT_EQ(stage.FindChild("Crate(Clone)")->LocalPosition(), Vector3(0, 5, 3));
	EXPECT_EQ(stage.FindChild("Curtain")->Find<MeshRenderer>()->Materials[0], Assets::Current().Get<Material>("NeonOff"));
	const UnitSkin& skin = Game.Hero()->Skin();
	EXPECT_FLOAT_EQ(skin.GetBone("Danger")->LocalPosition().y, 5);
	EXPECT_TRUE(skin.GetBone("Default")->IsActive());

	ASSERT_TRUE(Game.PlayMissions(1)) << Game.Reporter->Situation();
	EXPECT_THAT(Game.Story.back(), testing::HasSubstr("won"));
	// With the mission won, the view has to be back at the camera of the game.
	EXPECT_TRUE(cameras.GetCamera(CameraType::Game)->IsActive());
	// The frame after it lets the destruction take place before the cutscene camera is looked for.
	Game.Get<ICutsceneManager>()->ForceDestroyAllCutscenes();
	Game.Engine.Frames(1);
	ASSERT_TRUE(cameras.GetCamera(CameraType::CutsceneCamera)) << "it didn't go with its cutscene";
	// The mission's surroundings appeared at the beginning and have to leave the scene again when
	// it is over.
	EXPECT_TRUE(Game.Until([&] { return registry.FindGameObjects("HarborStreetSouth_MissionEnvironment").empty(); }));
	EXPECT_THAT(Game.LoggedAs(LogType::Exception), IsEmpty());
	EXPECT_THAT(Game.LoggedAs(LogType::Error), IsEmpty());
}
