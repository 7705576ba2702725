/*
 * Checks how key presses, mouse movement and touches become the state that a game reads. What is
 * reported between frames is collected and shows only after the next RunFrame. That state then
 * holds for one frame, so the tests alternate between reporting, running a frame and asking.
 */
#include "engine/input/Input.h"

#include "base/Context.h"
#include "engine/frame/FrameLoop.h"

using namespace rooftop;

namespace {

struct InputTest : testing::Test
{
	Context Fresh;
	// Asked for after the context above has been built, since members are initialised in the order
	// of their declaration.
	Input& Hands = Input::Current();

	void RunFrame() { FrameLoop::Current().RunFrame(0.1f); }
};

} // namespace

TEST_F(InputTest, KeysArePressedHeldAndReleased)
{
	// Either key is enough to trigger the action; FindHeldKey tells which one it was.
	const InputAction jump = {.Keys = {{.Key = Key::Space}, {.Key = Key::J}}};
	Hands.Press(Key::J);
	EXPECT_FALSE(Hands.IsHeld(jump)) << "not before the next frame";
	RunFrame();
	EXPECT_TRUE(Hands.WasPressed(jump));
	EXPECT_EQ(Hands.FindHeldKey(jump), Key::J);
	RunFrame();
	EXPECT_FALSE(Hands.WasPressed(jump));
	EXPECT_TRUE(Hands.IsHeld(jump));
	Hands.Release(Key::J);
	RunFrame();
	EXPECT_TRUE(Hands.WasReleased(jump));
	EXPECT_FALSE(Hands.IsHeld(jump));

	Hands.Press(Key::Space);
	Hands.Release(Key::Space);
	RunFrame();
	EXPECT_TRUE(Hands.WasPressed(jump)) << "even if it was too quick for a frame";
	EXPECT_TRUE(Hands.WasReleased(jump));
	EXPECT_FALSE(Hands.IsHeld(jump));
	RunFrame();
	EXPECT_FALSE(Hands.WasPressed(jump) || Hands.WasReleased(jump));
}

TEST_F(InputTest, KeysAndTheMousePullInDirections)
{
	const InputAction move = {
		.Keys = {{Key::W, {0, 1}}, {Key::S, {0, -1}}, {Key::D, {1, 0}}}};
	const InputAction look = {.MouseScale = 0.1f};
	Hands.Press(Key::W);
	Hands.MoveMouse({10, 0});
	// Movements within one frame add up: (10, -20) times the scale of 0.1 gives (1, -2).
	Hands.MoveMouse({0, -20});
	RunFrame();
	EXPECT_EQ(Hands.Direction(move), Vector2(0, 1));
	EXPECT_EQ(Hands.Direction(look), Vector2(1, -2));
	Hands.Press(Key::D);
	RunFrame();
	// Up and right together would give (1, 1), which is longer than 1, so it is shortened to about
	// 0.7071 on each axis.
	EXPECT_NEAR(Hands.Direction(move).x, 0.7071f, 1e-4);
	EXPECT_EQ(Hands.Direction(look), Vector2::Zero);
	Hands.Press(Key::LeftButton);
	Hands.Release(Key::W);
	Hands.Release(Key::D);
	RunFrame();
	EXPECT_TRUE(Hands.IsHeld(Key::LeftButton));
}

TEST_F(InputTest, FingersComeMoveAndGo)
{
	Hands.Touch(1, {10, 10});
	Hands.Touch(7, {500, 10});
	RunFrame();
	// A finger that is already down is moved, not added again, and keeps its place in the list.
	Hands.Touch(1, {20, 10});
	RunFrame();
	ASSERT_EQ(Hands.Touches().size(), 2u);
	EXPECT_EQ(Hands.Touches()[0].Position, Vector2(20, 10));
	Hands.Lift(1);
	RunFrame();
	ASSERT_EQ(Hands.Touches().size(), 1u);
	EXPECT_EQ(Hands.Touches()[0].Finger, 7);

	Hands.Touch(1, {30, 10});
	Hands.Lift(1);
	RunFrame();
	EXPECT_EQ(Hands.Touches().size(), 2u) << "even if it was too quick for a frame";
	RunFrame();
	EXPECT_EQ(Hands.Touches().size(), 1u);
	// Finger 1 is already gone here. Lifting it again must not end the touch that follows.
	Hands.Lift(1);
	Hands.Touch(1, {40, 10});
	RunFrame();
	RunFrame();
	EXPECT_EQ(Hands.Touches().size(), 2u) << "it is back and stays";
}
