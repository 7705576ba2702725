/*
 * Checks cubic curves through their four points, and ways that follow such a curve by distance.
 * BezierCurve takes a part from 0 to 1, while BezierWay takes a length from the start, so equal
 * distances must give nearly equal steps.
 */
#include "base/maths/BezierCurve.h"

using namespace rooftop;

TEST(BezierCurve, LeadsFromTheFirstPointToTheLast)
{
	const BezierCurve turn = {{0, 0, 0}, {0, 0, 5}, {5, 0, 10}, {10, 0, 10}};
	EXPECT_EQ(turn.At(0), turn.Start);
	EXPECT_EQ(turn.At(1), turn.End);
	EXPECT_EQ(turn.At(0.5f), (Vector3{3.125f, 0, 6.875f}));
	EXPECT_EQ(turn.DirectionAt(0), Vector3::Forward);
	EXPECT_EQ(turn.DirectionAt(1), Vector3::Right);

	const BezierCurve straight = {{0, 0, 0}, {0, 3, 0}, {0, 6, 0}, {0, 9, 0}};
	EXPECT_FLOAT_EQ(straight.Length(2), 9);
	EXPECT_EQ(straight.Length(0), 0);
}

TEST(BezierWay, IsFollowedAtAnEvenPace)
{
	const BezierWay way(BezierCurve{{0, 0, 0}, {0, 0, 1}, {0, 0, 20}, {20, 0, 20}});
	// The straight line between the ends is 28.28 long and the three legs between the points add
	// up to 40, so the true length lies between the two.
	EXPECT_GT(way.Length(), 28.2f);
	EXPECT_LT(way.Length(), 40);
	Vector3 before = way.At(0);
	for (float distance = 0.5f; distance < way.Length(); distance += 0.5f)
	{
		const Vector3 point = way.At(distance);
		EXPECT_NEAR(Distance(before, point), 0.5f, 0.03f) << distance;
		EXPECT_LT(Angle(point - before, way.DirectionAt(distance - 0.25f)), 2) << distance;
		before = point;
	}
	EXPECT_EQ(way.At(-1), Vector3::Zero);
	EXPECT_EQ(way.At(1000), (Vector3{20, 0, 20}));
}

TEST(BezierWay, HasADirectionEvenWhereNothingDrawsIt)
{
	const Vector3 start = {1, 0, 0};
	const Vector3 end = {1, 0, 9};
	// The inner points coincide with the ends, so the curve's slope is zero at both and gives no
	// direction there.
	const BezierWay straight(BezierCurve{start, start, end, end});
	EXPECT_EQ(straight.DirectionAt(0), Vector3::Forward);
	EXPECT_EQ(straight.DirectionAt(9), Vector3::Forward);
	const BezierWay nowhere(BezierCurve{start, start, start, start});
	EXPECT_EQ(nowhere.At(5), start);
	EXPECT_EQ(nowhere.DirectionAt(5), Vector3::Zero);
}
