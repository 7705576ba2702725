/*
 * Checks which virtual camera the blender shows and how the picture moves when that changes, then
 * where the free look, framing and group cameras place themselves. The blender sits on the object
 * Eye, so the tests read the result from Eye after a frame, while the virtual cameras stand on
 * objects of their own. Enabling a camera makes it live at once where its priority allows; a
 * disabled one is replaced in the next frame.
 */
#include "engine/cameras/VirtualCamera.h"

#include "base/Context.h"
#include "engine/cameras/Camera.h"
#include "engine/cameras/CameraBlender.h"
#include "engine/cameras/FramingCamera.h"
#include "engine/cameras/FreeLookCamera.h"
#include "engine/cameras/TargetGroup.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"
#include "tests/Allocations.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct VirtualCameraTest : testing::Test
{
	// Declared first, so it exists before the members below call Current() and outlives them.
	Context Fresh;
	Scenes& World = Scenes::Current();
	SceneObject& Eye = World.Create("Eye");
	CameraBlender& Blender = Eye.Add<CameraBlender>();
	SceneObject& Hero = World.Create("Hero");

	// Adds a camera that is still switched off, so that a test can set it up and then choose when
	// and in which order cameras are enabled. A test that wants it to stay at its position clears
	// Follow.
	template<class T>
	T& Add(const std::string& name, const Vector3& position = {})
	{
		SceneObject& object = World.Create(name);
		object.SetActive(false);
		object.SetPosition(position);
		T& camera = object.Add<T>();
		camera.Follow = Hero;
		camera.LookAt = Hero;
		return camera;
	}

	void RunFrames(int count, float seconds = 0.1f)
	{
		for (int i = 0; i < count; ++i)
			FrameLoop::Current().RunFrame(seconds);
	}
};

float HeadingOf(const SceneObject& object) { return object.Rotation().ToEuler().y; }

} // namespace

TEST_F(VirtualCameraTest, TheOneThatWasEnabledLastTakesOverAndThePictureGlides)
{
	std::vector<std::string> told;
	Subscription listening = Blender.OnActivate.Subscribe([&](auto& now, auto& before) {
		told.push_back((before ? before->Object().Name() : "") + ">" + now->Object().Name());
	});
	auto& left = Add<VirtualCamera>("Left", {-10, 0, 0});
	auto& right = Add<VirtualCamera>("Right", {10, 0, 0});
	left.Follow = right.Follow = nullptr;
	right.FieldOfView = 40;
	Blender.BlendEase = Ease::Linear;

	left.Object().SetActive(true);
	RunFrames(1);
	EXPECT_EQ(Eye.Position(), Vector3(-10, 0, 0)) << "the first one has nothing to glide from";

	right.Object().SetActive(true);
	EXPECT_TRUE(Blender.IsBlending()) << "at once";
	// Half of a glide of one second: x is midway between -10 and 10, and the field of view midway
	// between 60 and 40.
	RunFrames(5);
	EXPECT_NEAR(Eye.Position().x, 0, 1e-4);
	EXPECT_NEAR(Blender.Output().FieldOfView, 50, 1e-4);
	RunFrames(6);
	EXPECT_FALSE(Blender.IsBlending());
	EXPECT_EQ(Eye.Position(), Vector3(10, 0, 0));

	right.Object().SetActive(false);
	EXPECT_EQ(Blender.Live(), &right) << "until the next frame finds another one";
	RunFrames(1);
	EXPECT_EQ(Blender.Live(), &left);
	EXPECT_THAT(told, ElementsAre(">Left", "Left>Right", "Right>Left"));
}

TEST_F(VirtualCameraTest, PriorityBeatsTheLastOne)
{
	auto& first = Add<VirtualCamera>("First");
	auto& second = Add<VirtualCamera>("Second");
	first.Priority = 1000;
	first.Object().SetActive(true);
	second.Object().SetActive(true);
	EXPECT_EQ(Blender.Live(), &first);
	first.Priority = 0;
	RunFrames(1);
	EXPECT_EQ(Blender.Live(), &second);
}

TEST_F(VirtualCameraTest, ACutToOneCameraAndAGlideToAnotherFitIntoOneFrame)
{
	auto& game = Add<VirtualCamera>("Game", {0, 0, -100});
	auto& still = Add<VirtualCamera>("Static");
	game.Follow = still.Follow = nullptr;
	game.Object().SetActive(true);
	RunFrames(20);

	game.Object().SetActive(false);
	still.Object().SetActive(true);
	// Ends the glide to the still camera at once, so that the next one starts from that camera
	// alone and not from a mixture with the game camera.
	Blender.CompleteBlend();
	still.Object().SetPosition({0, 0, 20});
	still.Object().SetActive(false);
	game.Object().SetActive(true);
	// In a millisecond the glide has hardly begun, so z is still close to 20 although its goal is
	// 120 units away.
	RunFrames(1, 0.001f);
	EXPECT_NEAR(Eye.Position().z, 20, 0.1) << "glides from where the other was put last";
}

TEST_F(VirtualCameraTest, AHandlerMayCutEveryBlend)
{
	// The handler calls back into the blender while that announces a change. With the blend cut,
	// one frame is enough to arrive at 10.
	Subscription restarting = Blender.OnActivate.Subscribe([&] { Blender.CompleteBlend(); });
	Add<VirtualCamera>("Left", {-10, 0, 0}).Object().SetActive(true);
	RunFrames(1);
	auto& right = Add<VirtualCamera>("Right", {10, 0, 0});
	right.Follow = nullptr;
	right.Object().SetActive(true);
	RunFrames(1);
	EXPECT_EQ(Eye.Position(), Vector3(10, 0, 0));
}

TEST_F(VirtualCameraTest, AFreeLookGoesAroundOnItsOrbits)
{
	auto& camera = Add<FreeLookCamera>("Game");
	auto orbits = std::make_shared<CameraOrbits>(
		CameraOrbits{.Top = {8, 2}, .Middle = {2, 6}, .Bottom = {0, 4}});
	camera.Orbits = orbits;
	camera.Object().SetActive(true);
	Hero.SetPosition({100, 0, 0});
	RunFrames(1);
	EXPECT_EQ(Eye.Position(), Vector3(100, 2, -6)) << "behind, on the middle orbit";

	camera.Horizontal.Value = 90;
	// A quarter lies halfway between the bottom (0, 4) and the middle (2, 6), which gives height 1
	// and radius 5; 100 - 5 is 95.
	camera.Vertical.Value = 0.25f;
	RunFrames(1);
	EXPECT_EQ(Eye.Position(), Vector3(95, 1, 0)) << "looks to the right, half way down";

	camera.Vertical.Value = 1;
	orbits->Top.Height = 10;
	RunFrames(1);
	EXPECT_EQ(Eye.Position(), Vector3(98, 10, 0)) << "orbits may change under it";
}

TEST_F(VirtualCameraTest, InputTurnsAFreeLookOnAndOn)
{
	auto& camera = Add<FreeLookCamera>("Game");
	camera.Horizontal.Speed = 100;
	camera.Horizontal.Input = 1;
	camera.Vertical.Input = 5;
	camera.Object().SetActive(true);
	RunFrames(10);
	EXPECT_NEAR(camera.Horizontal.Value, 100, 1e-3);
	EXPECT_EQ(camera.Vertical.Value, 1) << "no higher than the top";
	// Two seconds at 100 a second make 200, which is kept as 200 - 360 = -160. The heading is read
	// without a sign, so it says 200.
	RunFrames(10);
	EXPECT_NEAR(camera.Horizontal.Value, -160, 1e-3) << "goes around";
	EXPECT_NEAR(HeadingOf(camera.Object()), 200, 1e-2);
}

TEST_F(VirtualCameraTest, AFreeLookTrailsAndRecentresAndTrembles)
{
	auto& camera = Add<FreeLookCamera>("Game");
	for (CameraRig* rig : camera.Rigs())
		rig->Damping = {0, 0, 1};
	camera.Object().SetActive(true);
	RunFrames(1);
	const float distance = Distance(Eye.Position(), Hero.Position());
	Hero.SetPosition({5, 0, 10});
	RunFrames(1);
	EXPECT_FLOAT_EQ(Eye.Position().x, 5) << "without damping to the side";
	// Only the way ahead is damped: of the 10 units that the hero went forward, more than 5 are
	// still missing after one frame.
	EXPECT_GT(Distance(Eye.Position(), Hero.Position()), distance + 5);
	RunFrames(20);
	EXPECT_NEAR(Distance(Eye.Position(), Hero.Position()), distance, 0.01);

	Hero.SetRotation(Quaternion::FromAxis(Vector3::Up, 90));
	camera.IsRecentering = true;
	camera.RecenteringTime = 0.5f;
	RunFrames(20);
	EXPECT_NEAR(camera.Horizontal.Value, 90, 0.01);

	const Quaternion calm = Eye.Rotation();
	for (CameraRig* rig : camera.Rigs())
		rig->Noise = {.Amplitude = 2, .Frequency = 2};
	RunFrames(1);
	EXPECT_GT(Angle(calm, Eye.Rotation()), 0.5f);
	EXPECT_LT(Angle(calm, camera.Object().Rotation()), 0.1f) << "only the picture trembles";
}

TEST_F(VirtualCameraTest, AFramingCameraKeepsItsTargetAhead)
{
	auto& camera = Add<FramingCamera>("Side");
	camera.Distance = 5;
	// A heading of -90 looks along -x, so the camera stands 5 units on the other side, at 1 + 5.
	camera.Horizontal.Value = -90;
	camera.Object().SetActive(true);
	Hero.SetPosition({1, 2, 3});
	RunFrames(1);
	EXPECT_EQ(Eye.Position(), Vector3(6, 2, 3));
}

TEST_F(VirtualCameraTest, AGroupIsFollowedInItsMiddle)
{
	SceneObject& villain = World.Create("Villain");
	villain.SetPosition({8, 0, 0});
	SceneObject& middle = World.Create("Middle");
	// The default weight is 1, so the middle is (0 * 1 + 8 * 3) / 4 = 6.
	middle.Add<TargetGroup>().Targets = {{.Object = Hero}, {.Object = villain, .Weight = 3}};
	auto& camera = Add<VirtualCamera>("Fight");
	camera.Follow = middle;
	camera.FollowOffset = {0, 0, -10};
	camera.Object().SetActive(true);
	RunFrames(1);
	EXPECT_EQ(Eye.Position(), Vector3(6, 0, -10));
}

TEST_F(VirtualCameraTest, FramesNeedNoMemory)
{
	Add<FreeLookCamera>("Game").Object().SetActive(true);
	// These frames may still allocate. The call after them drops that count, so the second call
	// tells only of the three frames below.
	RunFrames(3);
	CountAllocations();
	Hero.SetPosition({5, 0, 10});
	RunFrames(3);
	EXPECT_EQ(CountAllocations(), 0);
}
