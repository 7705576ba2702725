/*
 * Checks how the cameras answer to the campaign, to the windows on screen and to blows that slow
 * time. The first test sends signals and view changes and reads the resulting cameras. The second
 * reads the global time scale, where slow motion and pause requests meet. The last one logs in to
 * a whole game and waits for its first mission.
 */
#include "base/events/SignalBus.h"
#include "base/container/TypeKey.h"
#include "engine/cameras/Camera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/CameraEffects.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/IMissionLoop.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/MissionProviders.h"
#include "game/movement/IUnitBody.h"
#include "game/signals/CampaignSignals.h"
#include "game/units/IUnit.h"
#include "studio/time/IPauseService.h"
#include "tests/game/units/UnitWorld.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

using namespace rooftop;

struct CameraControllerTest : UnitWorld {};

TEST_F(CameraControllerTest, ComesFromBehindTheHeroIntoTheMission)
{
	IUnit& hero = SpawnHero("Korvex");
	// An odd angle, so a camera that lines up with a world axis cannot pass by chance.
	hero.Body().Transform().SetRotation(Quaternion::FromEuler({0, 70, 0}));
	Pass(0.2f);
	SignalBus& game = Game.Engine.Services().Signals();
	auto& cameras = Get<ICameraManager>();
	// The fixed camera is placed while the signal is handled: the checks below run before another
	// frame does.
	game.Tell(CampaignStateChangedSignal{BattleLoopState::Started});
	const SceneObject& fixed = cameras.GetCamera(CameraType::Static)->Transform();
	EXPECT_NEAR(Dot(fixed.Forward(), hero.Body().Forward()), 1, 0.01f);
	const Vector3 eye = fixed.Position() - hero.Body().Position();
	EXPECT_NEAR(Dot(eye, hero.Body().Forward()), -3, 0.01f) << "behind him";
	EXPECT_NEAR(eye.y, hero.Body().Height(), 0.01f);
	Pass(2);
	// In the viewport 0.5 is the middle, and a positive z lies in front of the camera.
	const Vector3 seen = cameras.MainCamera()->WorldToViewport(hero.Body().ColliderCenter());
	EXPECT_GT(seen.z, 0);
	EXPECT_NEAR(seen.x, 0.5f, 0.2f);

	auto& windows = Get<IViewNavigationTrackingService>();
	windows.ShowView("SkillsScreenViewMediator");
	EXPECT_FALSE(cameras.MainCamera()->IsEnabled()) << "the screen covers the world";
	windows.ShowView("BattleScreenViewMediator");
	EXPECT_TRUE(cameras.MainCamera()->IsEnabled());
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}

TEST_F(CameraControllerTest, ABlowSlowsTheGameDownForAMomentButEndsNoPause)
{
	const auto& cameras = Get<ICameraManager>();
	const auto scale = [] { return FrameLoop::Current().Time().TimeScale(); };
	cameras.SlowDown(0.1f);
	// Refused while the first is running. Had its ten seconds been accepted, the scale would still
	// be 0.5 after the wait below.
	cameras.SlowDown({.Duration = 10, .ScaleCurve = {{.Value = 0.5f}}});
	EXPECT_EQ(scale(), 0.2f) << "one at a time";
	Pass(0.2f);
	EXPECT_EQ(scale(), 1);

	Get<IPauseService>().RequestPause(KeyOf<CameraControllerTest>);
	// The pause keeps the scale at 0 while this runs. Once released, the curve's 0 shows as 0.01,
	// the lowest that slow motion may go.
	cameras.SlowDown({.Duration = 0.1f, .ScaleCurve = {{.Value = 0}}});
	Pass(0.05f);
	EXPECT_EQ(scale(), 0);
	Get<IPauseService>().ReleasePauseRequest(KeyOf<CameraControllerTest>);
	EXPECT_EQ(scale(), 0.01f) << "never quite still";
	// At a scale of 0.01 this wait is 0.002 s of game time, so the slow-down has to be timed in
	// unscaled seconds to end here.
	Pass(0.2f);
	EXPECT_EQ(scale(), 1);
}

TEST_F(GameRuns, TheCameraLooksToTheMissionThatBegins)
{
	GameRun game(Folder);
	ASSERT_TRUE(game.Login());
	const auto loops = game.Get<ICurrentMissionLoopProvider>();
	// Gives up after 1800 frames, half a minute at sixty a second, and the assertion below then
	// fails instead of the test hanging.
	for (int frame = 0; frame < 1800 && !loops->CurrentMissionLoop(); ++frame)
		game.Engine.Frames(1);
	const auto mission = game.Get<ICurrentMissionInfoProvider>()->CurrentMissionInfo();
	ASSERT_TRUE(mission);
	const SceneObject& fixed = game.Get<ICameraManager>()->GetCamera(CameraType::Static)->Transform();
	const Vector3 way =
		game.Get<ISpawnPointsProvider>()->Get(mission->MissionStartPoint()).Position() - fixed.Position();
	// The dot product of two unit vectors is the cosine between them, so 0.01 allows about 8
	// degrees.
	EXPECT_NEAR(Dot(fixed.Forward(), way.Normalized()), 1, 0.01f);
}
