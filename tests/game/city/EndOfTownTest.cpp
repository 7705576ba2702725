/*
 * Runs a hero against the borders of the street and of the city and checks that something stops
 * him. Each place gets a new hero, who is destroyed before the next one comes.
 */
#include "app/composition/GameStart.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

struct EndOfTownTest : UnitWorld
{
	// Somebody who runs up walls runs against the end for some seconds.
	void ExpectToEnd(const Vector3& place, const Vector2& way)
	{
		SCOPED_TRACE(testing::Message() << place.ToString());
		IUnit& hero = SpawnHero("Korvex");
		hero.Body().Transform().SetPosition(place);
		Run(hero, way, 5);
		const Vector3 reached = hero.Body().Position();
		// He may neither climb over the end nor fall off it: from 9.1 he has to stay between 8.6
		// and 9.6.
		EXPECT_NEAR(reached.y, place.y, 0.5f) << reached.ToString();
		EXPECT_LT(Distance(reached, place), 12) << reached.ToString();
		hero.Body().Destroy();
		Pass(0.1f);
	}
};

} // namespace

TEST_F(EndOfTownTest, NobodyLeavesTheStreet)
{
	ExpectToEnd({0, 0.2f, 52}, {0, 1});
	ExpectToEnd({0, 0.1f, -35}, {0, -1});
	ExpectToEnd({-22, 0.2f, 0}, {-1, 0});
	ExpectToEnd({16, 9.1f, -3}, {1, 0});
	ExpectToEnd({16, 9.1f, 5}, {0, 1});
}

TEST_F(EndOfTownTest, NobodyLeavesTheCity)
{
	VisitScene(Game.Engine, "City");
	Pass(1); // its mission puts the hero at its start
	ExpectToEnd({30, 0.2f, 114}, {0, 1});
	ExpectToEnd({30, 0.2f, -114}, {0, -1});
	ExpectToEnd({-94, 0.2f, 20}, {-1, 0});
	ExpectToEnd({154, 0.2f, 20}, {1, 0});
}
