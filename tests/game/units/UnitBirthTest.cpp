#include "engine/scene/Scenes.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

namespace {

using UnitBirthTest = UnitWorld;

} // namespace

TEST_F(UnitBirthTest, HeroThugAndPasserbyAreBornFromContentAlone)
{
	const IUnit& hero = SpawnHero("Korvex");
	const IUnit& thug = SpawnEnemy("Thug", {0, 0, 3});
	const IUnit& passerby = SpawnNeutral("Passerby", {2, 0, 3});

	EXPECT_EQ(hero.Health().CurrentHp(), 100);
	EXPECT_EQ(hero.Stats().GetStat("baseDamageMultiplier"), 1);
	EXPECT_EQ(thug.Health().CurrentHp(), 60);
	EXPECT_TRUE(thug.State().Attributes().Has(UnitAttribute::IsBot));
	EXPECT_EQ(passerby.Health().CurrentHp(), 1);
	Pass(0.5f);
}
