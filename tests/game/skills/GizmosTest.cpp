/*
 * Checks what the debug drawing puts into the list of lines, counted by colour: the testers that
 * the debug panel shows, and an ellipse with a lifetime.
 */
#include "app/testing/IDebugOptionsPanel.h"
#include "base/maths/Quaternion.h"
#include "studio/rendering/Gizmos.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct GizmosTest : UnitWorld
{
	static long CountLines(const Color& color) { return std::ranges::count(Gizmos::Current().Lines(), color, &Gizmos::Line::Color); }
};

} // namespace

TEST_F(GizmosTest, ShowTestersWhomTheHeroWouldFind)
{
	SpawnHero("Korvex");
	SpawnEnemy("Thug", {0, 0, 3});
	SpawnEnemy("Thug", {0, 0, 5});
	SpawnEnemy("Thug", {0, 0, 20});
	Pass(0.1f);
	for (int i = 0; i < 2; ++i)
		Get<IDebugOptionsPanel>().Use("Draw Gizmos");
	constexpr int sphere = 3; // lines
	EXPECT_EQ(CountLines({0, 1, 0, 1}), 2 * sphere);
	EXPECT_EQ(CountLines({1, 0, 0, 1}), sphere);
	EXPECT_EQ(CountLines({0.44f, 0.58f, 1, 1}), sphere) << "between his feet";
}

TEST_F(GizmosTest, LinesMayEnd)
{
	const Color red{1, 0, 0, 1};
	Gizmos::Current().DrawEllipse({0, 5, 0}, Quaternion::FromEuler({0, 90, 0}), 1, 2, 4, red, 1);
	ASSERT_EQ(Gizmos::Current().Lines().size(), 1u);
	// Four segments make five points, the first one repeated to close the ring. The radii are 1
	// across and 2 upwards, hence 5 + 2 = 7 and 5 - 2 = 3, and the turn by 90 degrees lays the
	// width along z.
	EXPECT_THAT(Gizmos::Current().Lines()[0].Points,
		ElementsAre(Vector3{0, 7, 0}, Vector3{0, 5, -1}, Vector3{0, 3, 0}, Vector3{0, 5, 1}, Vector3{0, 7, 0}));
	Pass(1.1f);
	EXPECT_EQ(CountLines(red), 0);
}
