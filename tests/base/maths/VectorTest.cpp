/*
 * Checks rounding, stepping towards a target, and the vector functions, with the stress on exact
 * limits: when a short vector counts as zero, when two vectors count as equal, and that a movement
 * ends precisely on its target. Follow keeps no state of its own; the caller passes the returned
 * Follower into the next call.
 */
#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"

using namespace rooftop;

TEST(Maths, RoundsHalvesToTheEvenNeighbour)
{
	const std::pair<double, int> cases[] = {{0.5, 0}, {1.5, 2}, {2.5, 2}, {-0.5, 0}, {-1.5, -2}, {2.4, 2}, {1e20, 2147483647}};
	for (auto [number, rounded] : cases)
		EXPECT_EQ(RoundToInt(number), rounded) << number;
}

TEST(Maths, MovesByAtMostOneStepAndArrivesExactly)
{
	EXPECT_EQ(MoveTowards(1, 3, 0.5f), 1.5f);
	EXPECT_EQ(MoveTowards(3, 1, 0.5f), 2.5f);
	// A step longer than the way must return the target itself, since adding the difference to the
	// start could miss it by a rounding error.
	EXPECT_EQ(MoveTowards(0.1f, 0.3f, 5), 0.3f);

	EXPECT_EQ(MoveTowards(Vector3::Zero, {3, 4, 0}, 1), (Vector3{0.6f, 0.8f, 0}));
	EXPECT_EQ(MoveTowards({0.1f, 0, 0}, {0.3f, 0, 0}, 5).x, 0.3f);
	EXPECT_EQ(MoveTowards(Vector3::Up, Vector3::Up, 0).y, 1);
}

TEST(Vectors, HaveExactThresholds)
{
	// A length of exactly 0.00001 still normalizes to zero, and a slightly greater one gives a
	// unit vector. Equality is the stricter side: a difference of exactly 0.00001 already makes
	// two vectors unequal.
	EXPECT_EQ(Vector3({0.00001f, 0, 0}).Normalized().x, 0);
	EXPECT_EQ(Vector3({0.0000101f, 0, 0}).Normalized().x, 1);
	EXPECT_EQ(Vector2({0, 0.00001f}).Normalized().y, 0);

	EXPECT_EQ(Vector3::Zero, (Vector3{0.0000099f, 0, 0}));
	EXPECT_NE(Vector3::Zero, (Vector3{0.00001f, 0, 0}));
	EXPECT_NE(Vector2::Zero, (Vector2{0, 0.00001f}));
	EXPECT_NE(Vector3::Zero, (Vector3{NAN, 0, 0}));
}

TEST(Vectors, AnglesAreClockwiseSeenFromTheTipOfTheAxis)
{
	struct Case { Vector3 From, To; float Expected; };
	// The two rows with tiny vectors show the limit: at a length of 1e-8 the angle is 0, at 1e-4
	// it is measured properly.
	const Case cases[] = {
		{{0, 0, 1}, {1, 0, 0}, 90},
		{{0, 0, 1}, {-5, 0, 0}, -90},
		{{0, 0, 1}, {0, 0, -1}, 180},
		{{0, 0, 2}, {0, 0, 3}, 0},
		{{0, 0, 1}, {0, 0, 0}, 0},
		{{1e-8f, 0, 0}, {0, 0, 1e-8f}, 0},
		{{1e-4f, 0, 0}, {0, 0, 1e-4f}, -90},
	};
	for (const Case& each : cases)
	{
		EXPECT_NEAR(SignedAngle(each.From, each.To, Vector3::Up), each.Expected, 1e-4f);
		EXPECT_NEAR(Angle(each.From, each.To), std::abs(each.Expected), 1e-4f);
	}
	EXPECT_NEAR(Angle(Vector2{1, 1}, Vector2::Up), 45, 1e-4f);
}

TEST(Vectors, AreToldInTwoDecimals)
{
	EXPECT_EQ(Vector3(1, -2.5f, 1000.128f).ToString(), "(1.00, -2.50, 1000.13)");
}

TEST(Vectors, ProjectReflectAndShorten)
{
	EXPECT_EQ(Project({3, 4, 5}, {0, 2, 0}), (Vector3{0, 4, 0}));
	EXPECT_EQ(Project({3, 4, 5}, Vector3::Zero), Vector3::Zero);
	EXPECT_EQ(ProjectOnPlane({3, 4, 5}, {0, 2, 0}), (Vector3{3, 0, 5}));
	EXPECT_EQ(Reflect({1, -2, 3}, Vector3::Up), (Vector3{1, 2, 3}));
	EXPECT_EQ(ClampLength({0, 0, 5}, 2), (Vector3{0, 0, 2}));
	EXPECT_EQ(ClampLength({0, 0, 5}, 7), (Vector3{0, 0, 5}));
}

TEST(Vectors, AFollowerComesToRestOnItsTarget)
{
	const Vector3 target = {10, 0, 0};
	Follower follower;
	float before = 0;
	for (int frame = 0; frame < 300; ++frame)
	{
		follower = Follow(follower, target, 0.3f, 1 / 60.0f);
		EXPECT_GE(follower.Position.x, before);
		EXPECT_LE(follower.Position.x, target.x);
		before = follower.Position.x;
	}
	EXPECT_EQ(follower.Position, target);

	follower = {};
	for (int frame = 0; frame <= 300; ++frame)
		follower = Follow(follower, {frame * 0.1f, 0, 0}, 0.3f, 1 / 60.0f);
	// The target moves 0.1 per frame at 60 frames a second, so at 6 units a second. The follower
	// trails by that speed times 0.3 seconds, 1.8 units, and ends near 28.2.
	EXPECT_NEAR(follower.Position.x, 30 - 6 * 0.3f, 0.2f);

	// With no time passed and no smoothing time, position and velocity must stay as they were,
	// without a division by zero.
	Follower unmoved = Follow({{1, 2, 3}, {4, 5, 6}}, target, 0, 0);
	EXPECT_EQ(unmoved.Position, (Vector3{1, 2, 3}));
	EXPECT_EQ(unmoved.Velocity, (Vector3{4, 5, 6}));
}
