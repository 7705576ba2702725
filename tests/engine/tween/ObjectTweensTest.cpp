/*
 * Moves, turns and scales a box with tweens and checks it after frames of fixed length. The box is
 * a child of a room that stands at x = 100, so its local and world positions differ and a test
 * shows which of them a tween works in. Evenly makes the eases linear, so half of the time is half
 * of the way.
 */
#include "engine/tween/ObjectTweens.h"

#include "base/Context.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"

using namespace rooftop;

namespace {

struct ObjectTweensTest : testing::Test
{
	Context Fresh;
	FrameLoop& Frame = FrameLoop::Current();
	SceneObject& Room = Scenes::Current().Create("room");
	SceneObject& Box = Scenes::Current().Create("box", &Room);

	void SetUp() override { Room.SetLocalPosition({100, 0, 0}); }

	static Tween Evenly(Tween tween) { return tween.SetEase(Ease::Linear); }
};

} // namespace

TEST_F(ObjectTweensTest, EachAxisMovesByItself)
{
	Evenly(ObjectTweens::MoveTo(Box, &Vector3::x, 104, 1));
	Evenly(ObjectTweens::MoveBy(Box, &Vector3::y, 8, 2));
	Frame.RunFrame(0.5f);
	EXPECT_EQ(Box.Position(), (Vector3{102, 2, 0}));

	// A tween writes its own axis alone, so x and y come back from their tweens and z keeps the 7.
	Box.SetPosition({0, 0, 7});
	Frame.RunFrame(0.5f);
	EXPECT_EQ(Box.Position(), (Vector3{104, 4, 7}));
	Frame.RunFrame(1);
	EXPECT_EQ(Box.Position(), (Vector3{104, 8, 7}));
}

TEST_F(ObjectTweensTest, MovesWithinItsParentOrJumpsThroughTheWorld)
{
	Evenly(ObjectTweens::MoveBy(Box, {0, 4, 0}, 1));
	Frame.RunFrame(0.5f);
	EXPECT_EQ(Box.LocalPosition(), (Vector3{0, 2, 0}));
	Frame.RunFrame(0.5f);

	Evenly(ObjectTweens::JumpTo(Box, {104, 0, 0}, 3, 1));
	Frame.RunFrame(0.5f);
	// Halfway down from a height of 4 is 2, and the jump adds its 3.
	EXPECT_EQ(Box.Position(), (Vector3{102, 5, 0}));
	Frame.RunFrame(0.5f);
	EXPECT_EQ(Box.Position(), (Vector3{104, 0, 0}));
}

TEST_F(ObjectTweensTest, TurnsTheShorterWayOrAllAround)
{
	Box.SetLocalRotation(Quaternion::FromEuler({0, 0, -15}));
	Evenly(ObjectTweens::TurnTo(Box, Quaternion::FromEuler({0, 0, 20}), 1));
	Frame.RunFrame(0.5f);
	EXPECT_EQ(Box.LocalRotation(), Quaternion::FromEuler({0, 0, 2.5f}));
	Frame.RunFrame(0.5f);
	EXPECT_EQ(Box.LocalRotation(), Quaternion::FromEuler({0, 0, 20}));

	// Two whole turns end where they began, so the angle itself has to be followed: an eighth of
	// 720 is 90 degrees.
	Evenly(ObjectTweens::TurnBy(Box, Vector3::Up, 720, 1));
	Frame.RunFrame(0.125f);
	EXPECT_EQ(Box.LocalRotation(), Quaternion::FromEuler({0, 0, 20}) * Quaternion::FromEuler({0, 90, 0}));
}

TEST_F(ObjectTweensTest, PunchesAndShakesComeToRest)
{
	ObjectTweens::PunchScale(Box, Vector3::One, 0.25f, 10, 0);
	float distance = 0;
	Tween::Shake(7, 0.25f, 12, [&](float now) { distance = now; });
	float widest = 0;
	float farthest = 0;
	// 24 frames make 0.24 seconds, just short of the end at 0.25.
	for (int i = 0; i < 24; ++i)
	{
		Frame.RunFrame(0.01f);
		widest = std::max(widest, Box.LocalScale().x);
		farthest = std::max(farthest, -distance);
		EXPECT_GE(Box.LocalScale().y, 1);
	}
	EXPECT_GT(widest, 1.7f);
	EXPECT_NEAR(farthest, 7, 0.3f);
	Frame.RunFrame(0.02f);
	EXPECT_EQ(Box.LocalScale(), Vector3::One);
	EXPECT_EQ(distance, 0);
}
