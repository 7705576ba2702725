/*
 * Checks an acceleration that grows with an observed value, and a curve that can be read in a
 * loop. The transition tests need a Context, and the first also runs a frame, because a transition
 * remembers how far it got in the frame's time.
 */
#include "studio/maths/CurveData.h"
#include "studio/maths/FloatTransition.h"

#include "base/Context.h"
#include "engine/frame/FrameLoop.h"

using namespace rooftop;

namespace {

// The tangents of 1 keep it straight, so the curve returns its own input.
const Curve Line = {{.Time = 0, .OutTangent = 1}, {.Time = 1, .Value = 1, .InTangent = 1}};

} // namespace

TEST(FloatTransition, GrowsWithWhatItObserves)
{
	Context fresh;
	FrameLoop::Current().RunFrame(0.125f);
	// The factor is speed * (1 + curve(|observed| / max)): 5 gives 2 * 1.5 = 3, and 999 is held at
	// the maximum and gives 4.
	const FloatTransitionSettings settings = {.TransitionAccelerationSpeed = 2, .AccelerationCurve = Line, .MaxObservedValue = 10};
	// A new transition for each case, since a used one would answer from its memory.
	for (auto [observed, factor] : {std::pair(0.0f, 2.0f), {5, 3}, {-5, 3}, {10, 4}, {999, 4}})
		EXPECT_FLOAT_EQ(FloatTransition(settings).GetCurrentAcceleration(9, observed), factor) << observed;

	// After the first call the curve is read at the distance to what was reached in that frame: 0.125 of 3 here.
	FloatTransition transition(settings);
	// Answers 3 and reaches 0.375. The target is 5 / 10 = 0.5, so 0.125 is left for the next call.
	transition.GetCurrentAcceleration(9, 5);
	EXPECT_FLOAT_EQ(transition.GetCurrentAcceleration(9, 5), 2 * (1 + 0.125f));
}

TEST(FloatTransition, IsItsSpeedAloneWithoutACurve)
{
	Context fresh;
	const FloatTransitionSettings settings = {.TransitionAccelerationSpeed = 7};
	FloatTransition transition(settings);
	EXPECT_EQ(transition.GetCurrentAcceleration(1, 0), 7);
	EXPECT_EQ(transition.GetCurrentAcceleration(1, 3), 7);
}

TEST(CurveData, RepeatsAfterTheEndOfItsLoop)
{
	const Curve line = {{.Time = 0, .OutTangent = 1}, {.Time = 9, .Value = 9, .InTangent = 1}};
	const CurveData looping = {.Curve = line, .LoopCurve = true, .LoopLength = 2};
	// 5 wraps to 1 in a loop of 2, but 2 itself is not wrapped yet. Times before the start read
	// the first key.
	EXPECT_FLOAT_EQ(looping.GetValue(5), 1);
	EXPECT_FLOAT_EQ(looping.GetValue(2), 2);
	EXPECT_FLOAT_EQ(looping.GetValue(-5), 0);
	// Takes a share of the loop, not a time: a quarter of 2 is 0.5.
	EXPECT_FLOAT_EQ(looping.GetDltValue(0.25f), 0.5f);
	EXPECT_FLOAT_EQ((CurveData{.Curve = line, .LoopLength = 2}).GetValue(5), 5);
	EXPECT_FLOAT_EQ((CurveData{.Curve = line, .LoopCurve = true}).GetValue(5), 0);
}
