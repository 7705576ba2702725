/*
 * Pins down the maths helpers with worked values, mostly as tables of inputs and expected results.
 * Results that floats hold exactly are compared with EXPECT_EQ, and those that pass through
 * trigonometry or roots get a tolerance. The camera test makes a Context before it touches the
 * current scenes, and the random ring test makes one as well.
 */
#include "studio/maths/CameraUtility.h"
#include "studio/maths/CircleAreasUtility.h"
#include "studio/maths/MathUtilities.h"
#include "studio/maths/Sphere.h"
#include "studio/maths/Vector2Utility.h"
#include "studio/maths/VectorUtility.h"

#include "base/Context.h"
#include "engine/cameras/Camera.h"
#include "engine/scene/Scenes.h"

using namespace rooftop;

TEST(MathUtilities, InverseLerpGoesOverThreePoints)
{
	// Min maps to 0, Med to 0.5 and Max to 1, with a straight line on either side of Med. So 7.5
	// in 0, 5, 10 lies halfway up the upper half: 0.75. Where Max isn't above Med there is no
	// upper half, and larger values stay at 0.5.
	struct Case { float Max, Med, Min, Value, Expected; };
	const Case cases[] = {
		{10, 5, 0, 5, 0.5f}, {10, 5, 0, 20, 1}, {10, 5, 0, -3, 0}, {10, 10, 0, 12, 0.5f},
		{10, 5, 0, 7.5f, 0.75f}, {10, 2, 0, 1, 0.25f}, {10, 0, 0, -1, 0}, {0, 5, 0, 7, 0.5f}};
	for (const Case& each : cases)
		EXPECT_EQ(MathUtilities::InverseLerp(each.Max, each.Med, each.Min, each.Value), each.Expected);
}

TEST(MathUtilities, EasesBetweenTwoValues)
{
	// A third of a quarter turn is 30 degrees, whose sine is 0.5. Coserp mirrors it: 1 - cos(60
	// degrees) = 0.5. Both land in the middle of 2 and 4.
	EXPECT_FLOAT_EQ(MathUtilities::Sinerp(2, 4, 1 / 3.0f), 3);
	EXPECT_FLOAT_EQ(MathUtilities::Coserp(2, 4, 2 / 3.0f), 3);
	// The factor is t * t * (3 - 2t): 0.0625 * 2.5 = 0.15625, and 2 + 2 * 0.15625 = 2.3125.
	EXPECT_FLOAT_EQ(MathUtilities::CoSinLerp(2, 4, 0.25f), 2.3125f);
	// For -3 the formula gives 9 * 9 = 81, which is cut to 1 and so yields the far end.
	EXPECT_EQ(MathUtilities::CoSinLerp(2, 4, -3), 4); // the formula, not the value, is kept within 0..1
}

TEST(MathUtilities, EllipsesStartAtTheTop)
{
	// Angles run clockwise from the top, in degrees. At 90 the cosine isn't exactly zero in
	// floats, hence the tolerance below.
	EXPECT_EQ(MathUtilities::GetEllipsePoint(3, 2, 0), (Vector3{0, 2, 0}));
	EXPECT_LT(Distance(MathUtilities::GetEllipsePoint(3, 2, 90), {3, 0, 0}), 1e-5f);
	EXPECT_EQ(MathUtilities::GetEllipseNormal({3, 2}, {3, 0}), Vector2::Right);
	// The centre has no outward direction, so the answer is zero rather than a division by zero.
	EXPECT_EQ(MathUtilities::GetEllipseNormal({3, 2}, {0, 0}), Vector2::Zero);
}

TEST(Vector2Utility, FindsThePointOnABorder)
{
	// Points are relative to the centre, so the rectangle's 7 and 8 don't show up. The angle is
	// taken on a square that is then stretched to the half sizes 100 and 50, so 45 degrees hits
	// the corner. At 26.565 degrees the tangent is 0.5 and x is 50, where an unstretched ray would
	// give 25.
	const std::pair<float, Vector2> cases[] = {
		{0, {0, 50}}, {45, {100, 50}}, {90, {100, 0}}, {135, {100, -50}}, {180, {0, -50}}, {225, {-100, -50}},
		{-90, {-100, 0}}, {315, {-100, 50}}, {360, {0, 50}}, {-1e-9f, {0, 50}}, {810, {100, 0}},
		{26.565052f, {50, 50}}, {63.434948f, {100, 25}}, {116.565052f, {100, -25}}, {296.565052f, {-100, 25}}};
	for (const auto& [angle, point] : cases)
		EXPECT_LT(Distance(Vector2Utility::GetPointOnRect({7, 8, 200, 100}, angle), point), 1e-3f) << angle;
}

TEST(Vector2Utility, TakesTheEndsOfARangeInEitherOrder)
{
	EXPECT_TRUE(Vector2Utility::IsBetween({5, 1}, 5));
	EXPECT_TRUE(Vector2Utility::IsBetween({5, 1}, 1));
	EXPECT_TRUE(Vector2Utility::IsBetween(3, {1, 5}));
	EXPECT_FALSE(Vector2Utility::IsBetween({5, 1}, 0.9f));

	// The curve runs from 1 down to -1. Its value is held within 0..1 before blending, so the end
	// gives 2 and not -2.
	const Curve backwards = {{.Time = 0, .Value = 1}, {.Time = 1, .Value = -1}};
	EXPECT_EQ(Vector2Utility::MathLerp({2, 6}, 0.25f), 3);
	EXPECT_EQ(Vector2Utility::MathLerp({2, 6}, 0, &backwards), 6);
	EXPECT_EQ(Vector2Utility::MathLerp({2, 6}, 1, &backwards), 2);
}

TEST(VectorUtility, ClampsLengthsAndFindsTheNearestPoint)
{
	// A zero vector has no direction to grow in, so it stays zero in spite of the minimum of 1.
	EXPECT_EQ(VectorUtility::ClampMagnitude({0, 0, 0}, 1, 2), Vector3::Zero);
	EXPECT_EQ(VectorUtility::ClampMagnitude({3, 0, 0}, 1, 2), (Vector3{2, 0, 0}));
	EXPECT_EQ(VectorUtility::ClampMagnitude({0, 0.5f, 0}, 1, 2), Vector3::Up);
	EXPECT_EQ(VectorUtility::ClampMagnitude({0, 1.5f, 0}, 1, 2), (Vector3{0, 1.5f, 0}));

	EXPECT_EQ(VectorUtility::GetClosestPointOnLine({3, 7, 0}, {0, 0, 0}, {10, 0, 0}), (Vector3{3, 0, 0}));
	// The line is a segment: points beyond an end get that end.
	EXPECT_EQ(VectorUtility::GetClosestPointOnLine({-3, 7, 0}, {0, 0, 0}, {10, 0, 0}), Vector3::Zero);
	EXPECT_EQ(VectorUtility::GetClosestPointOnLine({30, 7, 0}, {0, 0, 0}, {10, 0, 0}), (Vector3{10, 0, 0}));
	// Equal ends make a segment of zero length, and the answer is that one point.
	EXPECT_EQ(VectorUtility::GetClosestPointOnLine({3, 7, 0}, {1, 1, 1}, {1, 1, 1}), Vector3::One);
}

TEST(CircleAreasUtility, TellsWhetherRingsMeet)
{
	// A radius pair is inner, then outer. At distance 9 the outer edges 3 + 6 just touch, which
	// doesn't count. Inside the hole, 1 + 0.5 falls short of the inner 2, but 1 + 1 reaches it,
	// and that does count.
	struct Case { float Distance; Vector2 Radius1, Radius2; bool Expected; };
	const Case cases[] = {
		{10, {0, 3}, {2, 6}, false}, {8, {0, 3}, {2, 6}, true}, {9, {0, 3}, {2, 6}, false},
		{1, {0, 0.5f}, {2, 6}, false}, {1, {0, 1}, {2, 6}, true}, {5, {0, 0}, {2, 6}, true}};
	for (const Case& each : cases)
	{
		Ring ring1 = {{each.Distance, 0, 0}, each.Radius1};
		Ring ring2 = {{0, 0, 0}, each.Radius2};
		EXPECT_EQ(CircleAreasUtility::HasIntersection(ring1, ring2), each.Expected) << each.Distance;
	}
}

TEST(CircleAreasUtility, FindsAPointInBothRings)
{
	Context fresh;
	const Ring ring1 = {{4, 0, 0}, {1, 4}};
	const Ring ring2 = {{0, 0, 0}, {2, 6}};
	// With no attempts there is no point, even though these rings overlap. A thousand attempts
	// make a miss very unlikely.
	EXPECT_FALSE(CircleAreasUtility::TryFindRandomPointInIntersectionOfRings(ring1, ring2, 0));
	auto point = CircleAreasUtility::TryFindRandomPointInIntersectionOfRings(ring1, ring2, 1000);
	ASSERT_TRUE(point);
	EXPECT_TRUE(CircleAreasUtility::IsPointInRingArea(ring1, *point));

	EXPECT_FALSE(CircleAreasUtility::TryFindRandomPointInIntersectionOfRings({{99, 0, 0}, {1, 4}}, ring2, 1000));
	// A point exactly on the surface, 2 away from the centre, is inside.
	EXPECT_TRUE(Sphere({1, 1, 1}, 2).Contains({3, 1, 1}));
}

TEST(CameraUtility, KnowsWhatLiesWithinTheScreen)
{
	Context fresh;
	const auto& camera = Scenes::Current().Create("Eye").Add<Camera>();
	EXPECT_TRUE(CameraUtility::InCameraView(camera, {0, 0, 5}));
	// Depth isn't looked at: a point straight behind still projects to the middle of the screen.
	EXPECT_TRUE(CameraUtility::InCameraView(camera, {0, 0, -5})) << "behind it too";
	EXPECT_FALSE(CameraUtility::InCameraView(camera, {0, 4, 5}));
	EXPECT_FALSE(CameraUtility::InCameraView(camera, {-8, 0, 5}));
}

TEST(CameraUtility, TurnsAStickTowardsTheCamerasForward)
{
	// Up on the stick becomes Forward. The result has the length of Forward and not of the stick:
	// {0, 1} gives {3, 4}, of length 5, and {0.1, 0.1} comes out with length 1. A stick at rest
	// gives zero.
	struct Case { Vector2 Direction, Forward, Expected; };
	const Case cases[] = {
		{{1, 0}, {0, 1}, {1, 0}}, {{-1, 0}, {0, 1}, {-1, 0}}, {{0, 1}, {3, 4}, {3, 4}}, {{0, -1}, {3, 4}, {-3, -4}},
		{{0, 0}, {3, 4}, {0, 0}}, {{0.1f, 0.1f}, {0, 1}, {0.70710678f, 0.70710678f}}};
	for (const Case& each : cases)
	{
		Vector2 converted = CameraUtility::ConvertToCameraDirection(each.Direction, each.Forward);
		EXPECT_LT(Distance(converted, each.Expected), 1e-5f) << each.Direction.x << " " << each.Direction.y;
	}
}
