/*
 * Drives the camera manager and its rigs around a hero and judges the result mostly by the picture
 * of the main camera. The fixture first hands over the hero's camera settings, then the target to
 * follow, then picks the game rig and waits for it to settle. From there tests move the hero,
 * switch or turn rigs, and let time pass so that blends and damping can work. Tests of headings
 * first turn off the rig's recentering, which would otherwise turn it as well.
 */
#include "engine/cameras/Camera.h"
#include "engine/cameras/FreeLookCamera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/camera/CharacterCameraConfigs.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

// A hero in the street, and the camera behind him as the game's flow puts it there.
struct CameraManagerTest : UnitWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	ICameraManager& Cameras = Get<ICameraManager>();

	CameraManagerTest()
	{
		const auto& configs = Get<const ICharacterCameraConfiguration>();
		Cameras.UpdateCameraConfigs(configs.GetCameraConfigSet(CharacterId::Korvex));
		Get<UnitTransformFollower>().UpdateFollowerPositionOffset(configs.GetCameraPositionOffset(CharacterId::Korvex));
		Cameras.SetTarget(Get<UnitTransformFollower>().FollowTransform());
		Cameras.SetCamera(CameraType::Game);
		// Two seconds let the rig reach its place behind the hero, so tests start from a picture
		// at rest.
		Pass(2);
	}

	const Camera& Picture() const { return *Cameras.MainCamera(); }
	Vector3 FromHero() const { return Picture().Object().Position() - Hero.Body().Position(); }
	// True while the hero's centre is in front of the camera and within the middle 60 percent of
	// the picture both ways.
	bool SeesHero() const
	{
		const Vector3 seen = Picture().WorldToViewport(Hero.Body().ColliderCenter());
		return seen.z > 0 && seen.x > 0.2f && seen.x < 0.8f && seen.y > 0.2f && seen.y < 0.8f;
	}
};

} // namespace

TEST_F(CameraManagerTest, FollowsTheHeroAndOpensUpTheFasterHeRuns)
{
	EXPECT_TRUE(SeesHero());
	EXPECT_NEAR(FromHero().Length(), 6, 1);
	EXPECT_NEAR(Picture().FieldOfView, 60, 0.5f);

	Run(Hero, {0, 1}, 2);
	EXPECT_TRUE(SeesHero());
	EXPECT_GT(Picture().FieldOfView, 62);

	// High enough that he is still in the air after the wait: in 1.5 s of free fall he would drop
	// about 11 m.
	Hero.Body().Transform().SetPosition(Hero.Body().Position() + Vector3(0, 40, 0));
	Pass(1.5f);
	EXPECT_GT(Picture().FieldOfView, 66) << "in the air it looks wider";
	EXPECT_EQ(Cameras.PlayerCamera(), Cameras.GetCamera(CameraType::Air));
	EXPECT_EQ(Cameras.PlayerCamera(), Cameras.GetCamera(CameraType::Game)) << "one rig for all of play";
}

TEST_F(CameraManagerTest, OnlyTheRigThatIsWantedHasThePicture)
{
	IThirdPersonCamera& fixed = *Cameras.GetCamera(CameraType::Static);
	Cameras.SetCamera(CameraType::Static);
	// Without this the picture would still be on its way from the game rig, and could not match
	// the fixed one.
	Cameras.CompleteCurrentBlend();
	const Vector3 before = fixed.Position();
	Hero.Body().Transform().SetPosition(Hero.Body().Position() + Vector3(0, 0, 3));
	Pass(0.1f);
	EXPECT_EQ(fixed.Position(), before) << "nobody moves it";
	EXPECT_NEAR((Picture().Object().Position() - before).Length(), 0, 0.01f);
	EXPECT_FALSE(Cameras.GetCamera(CameraType::Game)->IsActive());

	// Battle has no rig of its own and falls back to the game rig. The 2D camera then takes the
	// picture and gives it back, with two seconds for each blend.
	Cameras.SetCamera(CameraType::Battle);
	Cameras.EnableCamera2D(true);
	Pass(2);
	Cameras.EnableCamera2D(false);
	Pass(2);
	EXPECT_TRUE(Cameras.GetCamera(CameraType::Game)->IsActive()) << "also for a type without a rig of its own";
	EXPECT_TRUE(SeesHero());
}

TEST_F(CameraManagerTest, TurnsToATargetByTheShorterWay)
{
	IThirdPersonCamera& rig = *Cameras.PlayerCamera();
	rig.FreeLookCamera()->IsRecentering = false;
	struct Case { float Heading, Target, Wanted; };
	// The turn stops 20 degrees short of the target. From 10 to 300 the short way is 70 degrees
	// down to -60, so it ends at -40, which is 320. From -10 to 60 it ends at 40. From 90 to 95
	// the target is already within the 20 degrees, and nothing turns.
	for (const Case& turn : {Case{10, 300, 320}, Case{-10, 60, 40}, Case{90, 95, 90}})
	{
		SCOPED_TRACE(turn.Target);
		rig.SetAxisRotations({turn.Heading, 0.5f});
		Pass(0.5f);
		const Vector3 way = Quaternion::FromAxis(Vector3::Up, turn.Target) * Vector3::Forward;
		rig.MoveTargetToFrame(Picture(), Hero.Body().Position() + way * 20, way, 0.3f);
		Pass(0.1f);
		// Input is taken from the player during a turn, so the case without one has nothing to
		// check here.
		if (turn.Wanted != turn.Heading)
		{
			EXPECT_FALSE(rig.EnabledInput()) << "while it turns";
		}
		Pass(1);
		EXPECT_TRUE(rig.EnabledInput());
		const Vector2 forward = rig.Forward();
		const float heading = Atan2(forward.x, forward.y) * DegreesPerRadian;
		// Atan2 gives -180 to 180, so 320 comes back as -40. The remainder folds the difference of
		// -360 to 0.
		EXPECT_NEAR(std::remainder(heading - turn.Wanted, 360.0f), 0, 6);
	}
}

TEST_F(CameraManagerTest, ARigTakesOverFromWhereThePictureIs)
{
	IThirdPersonCamera& rig = *Cameras.PlayerCamera();
	rig.FreeLookCamera()->IsRecentering = false;
	rig.SetAxisRotations({90, 0.5f});
	Pass(1);
	const Vector3 before = FromHero();
	// A camera that looks east stands west of the hero, hence the negative x.
	ASSERT_LT(before.x, -3) << "it looks east";
	// No frame passes before the reset, so the picture still shows 90 while the rig already says
	// 200. The reset has to take the heading from the picture.
	rig.SetAxisRotations({200, 0.5f});
	Cameras.ResetCameraPosition(rig);
	EXPECT_NEAR(rig.AxisRotations().x, 90, 2);
	Pass(0.1f);
	EXPECT_LT((FromHero() - before).Length(), 0.5f);
}

TEST_F(CameraManagerTest, StaysAsHighAsThePlayerLikesItHoweverOftenItIsReset)
{
	IThirdPersonCamera& rig = *Cameras.PlayerCamera();
	const float height = rig.AxisRotations().y;
	for (int i = 0; i < 10; ++i)
	{
		Hero.Body().Transform().SetPosition(Hero.Body().Position() + Vector3(0, 2, 0)); // and it lags behind him
		Pass(0.05f);
		Cameras.ResetCameraPosition(rig);
	}
	// Compared exactly, because reading the height back from a lagging picture would shift it a
	// little with every reset.
	EXPECT_EQ(rig.AxisRotations().y, height);
}

TEST_F(CameraManagerTest, ShakesAndCalmsDown)
{
	IThirdPersonCamera& rig = *Cameras.PlayerCamera();
	rig.Shake(1);
	Pass(0.1f);
	EXPECT_GT(rig.FreeLookCamera()->TopRig.Noise.Amplitude, 1);
	rig.Shake(0);
	// The noise fades out rather than stopping at once, so it gets time to reach exactly 0.
	Pass(0.6f);
	EXPECT_EQ(rig.FreeLookCamera()->TopRig.Noise.Amplitude, 0);
}

// The skill then ends when the cameras are gone.
TEST_F(CameraManagerTest, ASkillMayHaveThePictureWhileTheProgramCloses)
{
	SceneObject& camera = Scenes::Current().Instantiate(
		*Assets::Current().Get<SceneObject>("SkillCamera"), {.Services = &Game.Engine.Services()});
	camera.SetPosition({0, 10, 0});
	// Left active, so it still has the picture when the fixture is torn down after the test.
	camera.SetActive(true);
	EXPECT_TRUE(camera.IsActive());
}
