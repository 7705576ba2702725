/*
 * Checks how rotations are made from angles and directions, and how one is moved towards another.
 * Most cases turn a known direction and compare where it lands, within a small tolerance. Zero
 * vectors and the default quaternion of four zeros must act as no rotation.
 */
#include "base/maths/Quaternion.h"

using namespace rooftop;

namespace {

void ExpectNear(const Vector3& actual, const Vector3& expected)
{
	EXPECT_LT(Distance(actual, expected), 1e-5f) << actual.x << " " << actual.y << " " << actual.z;
}

} // namespace

TEST(Quaternion, EulerAnglesRollThenPitchThenYaw)
{
	// Seen from above a positive yaw is clockwise, a positive pitch looks down, a positive roll lifts the right side.
	ExpectNear(Quaternion::FromEuler({0, 90, 0}) * Vector3::Forward, Vector3::Right);
	ExpectNear(Quaternion::FromEuler({90, 0, 0}) * Vector3::Forward, -Vector3::Up);
	ExpectNear(Quaternion::FromEuler({0, 0, 90}) * Vector3::Right, Vector3::Up);
	// These two cases fix the order. Pitch first sends forward down, and the yaw about the
	// vertical leaves it there; with yaw first the result would point right.
	ExpectNear(Quaternion::FromEuler({90, 90, 0}) * Vector3::Forward, -Vector3::Up);
	ExpectNear(Quaternion::FromEuler({0, 90, 90}) * Vector3::Right, Vector3::Up);

	// Rotations are compared instead of angles, because several sets of angles can describe one
	// rotation, above all at a pitch of 90 or 270.
	for (Vector3 angles : {Vector3{0, 0, 0}, {30, 40, 50}, {300, 200, 100}, {90, 70, 0}, {270, 10, 0}, {0, 180, 0}})
		EXPECT_EQ(Quaternion::FromEuler(Quaternion::FromEuler(angles).ToEuler()), Quaternion::FromEuler(angles));
}

TEST(Quaternion, LooksAlongAnyDirection)
{
	// Straight up and straight down are parallel to the default up direction, so it can't settle
	// the roll for them.
	for (Vector3 forward : {Vector3{0, 0, 1}, {1, 0, 0}, {0, 0, -1}, {0, 1, 0}, {0, -1, 0}, {-1, 2, -3}, {1, 0, -1}})
	{
		Quaternion rotation = Quaternion::Look(forward);
		ExpectNear(rotation * Vector3::Forward, forward.Normalized());
		EXPECT_GE((rotation * Vector3::Up).y, -1e-5f);
	}
	EXPECT_EQ(Quaternion::Look(Vector3::Zero), Quaternion::Identity);
	ExpectNear(Quaternion::Look(Vector3::Forward, Vector3::Right) * Vector3::Up, Vector3::Right);
}

TEST(Quaternion, TurnsTheShortestWayFromOneDirectionToAnother)
{
	// The list holds opposite pairs, for which no single shortest turn exists, and vectors that
	// aren't of unit length.
	Vector3 directions[] = {{0, 0, 1}, {0, 0, -1}, {1, 0, 0}, {-1, 0, 0}, {0, 1, 0}, {0, -2, 0}, {1, 2, 3}, {-1, -2, -3}};
	for (Vector3 from : directions)
		for (Vector3 to : directions)
			ExpectNear(Quaternion::FromTo(from, to) * from.Normalized(), to.Normalized());
	EXPECT_EQ(Quaternion::FromTo(Vector3::Zero, Vector3::Up), Quaternion::Identity);
}

TEST(Quaternion, MovesTheShorterWayAndArrivesExactly)
{
	// From 10 to 350 degrees the shorter way is 20 degrees through zero, so a quarter of it ends
	// at 5.
	Quaternion start = Quaternion::FromEuler({0, 10, 0});
	Quaternion end = Quaternion::FromEuler({0, 350, 0});
	EXPECT_NEAR(Angle(start, end), 20, 1e-3f);
	EXPECT_EQ(Slerp(start, end, 0.25f), Quaternion::FromEuler({0, 5, 0}));
	EXPECT_EQ(Lerp(start, end, 0.5f), Quaternion::Identity);
	EXPECT_EQ(Slerp(start, end, 7), end);
	EXPECT_EQ(RotateTowards(start, end, 5), Quaternion::FromEuler({0, 5, 0}));
	EXPECT_EQ(RotateTowards(start, end, 30).y, end.y);
}

TEST(Quaternion, FourZerosTurnNothing)
{
	Quaternion none;
	ExpectNear(none * Vector3{1, 2, 3}, {1, 2, 3});
	EXPECT_EQ(none.Normalized(), Quaternion::Identity);
	ExpectNear(none.ToEuler(), Vector3::Zero);
	EXPECT_EQ(Slerp(none, Quaternion::FromEuler({0, 90, 0}), 0.5f), Quaternion::FromEuler({0, 90, 0}));
}
