#include "game/units/UnitGeometry.h"

#include "base/Context.h"
#include "tests/game/FreeBody.h"
#include "tests/game/PartialUnit.h"

using namespace rooftop;

namespace {

// A hero at the origin who looks along z, and a thug somewhere. Both have a radius of 0.5.
struct UnitGeometryTest : testing::Test
{
	Context Fresh;
	// Declared before the units, which keep pointers to them.
	FreeBody HeroBody, ThugBody;
	PartialUnit Hero, Thug;

	UnitGeometryTest()
	{
		Hero.BodyPart = &HeroBody;
		Thug.BodyPart = &ThugBody;
	}
};

} // namespace

TEST_F(UnitGeometryTest, TellsHowUnitsStandToEachOther)
{
	struct Case { Vector3 Thug; float Angle, Side, Forward; bool IsFaced; };
	// Distances carry no sign: a thug at x = -2 has a Side of 2. On the very same spot he counts
	// as faced, with an angle of 0.
	const Case cases[] = {
		{{0, 0, 2}, 0, 0, 2, true},
		{{0, 0, -2}, 0, 0, 2, false}, // behind is ahead for the angle, but he doesn't look there
		{{3, 0, 0}, 90, 3, 0, false},
		{{-2, 0, 2}, 45, 2, 2, true},
		{{0, 0, 0}, 0, 0, 0, true},
	};
	for (const Case& one : cases)
	{
		SCOPED_TRACE(one.Thug.x + one.Thug.z);
		ThugBody.ForceMoveTo(one.Thug);
		EXPECT_NEAR(GetDirectionAngle(Hero, Thug), one.Angle, 0.01f);
		EXPECT_NEAR(GetSideDistance(Hero, Thug), one.Side, 0.001f);
		EXPECT_NEAR(GetForwardDistance(Hero, Thug), one.Forward, 0.001f);
		EXPECT_EQ(IsFacingToTarget(Hero, one.Thug), one.IsFaced);
	}
}

TEST_F(UnitGeometryTest, MeasuresBetweenCentresAndBetweenBodies)
{
	// A triangle of 3, 4 and 5: the centres are 5 apart, or 3 without the height. Between the
	// bodies both radii come off, 1 in all, which leaves 4 and 2.
	ThugBody.ForceMoveTo({3, 4, 0});
	EXPECT_FLOAT_EQ(DistanceBetweenCenters(Hero, Thug), 5);
	EXPECT_FLOAT_EQ(HorizontalDistanceBetweenCenters(Hero, Thug), 3);
	EXPECT_FLOAT_EQ(DistanceBetweenColliders(Hero, Thug), 4);
	EXPECT_FLOAT_EQ(HorizontalDistanceToCollider(Hero, Thug), 2);
	EXPECT_TRUE(IsTargetInCorrectRange(Hero, Thug, {5, 1})) << "in either order, with both ends";
	// The direction is stretched to the length asked for: (3, 4) / 5 * 10.
	EXPECT_EQ(DirectionTo(Hero, Thug, 10), Vector3(6, 8, 0));
	EXPECT_EQ(GetTouchingPosition(Hero, Thug, 1.5f), Vector3(1.5f, 2, 0));
	EXPECT_EQ(GetBehindBackPosition(Hero, Thug), Vector3(3, 4, -1));
}
