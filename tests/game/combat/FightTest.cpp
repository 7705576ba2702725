#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "tests/game/combat/FightWorld.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

struct FightTest : FightWorld
{
	IUnit& Hero = SpawnHero("Korvex");
	IUnit& Thug = SpawnEnemy("Thug", {0, 0, 1.5f});
};

} // namespace

TEST_F(FightTest, HitsDoWhatTheySay)
{
	struct Case
	{
		const char* Hit;
		std::vector<std::string> Story;
		int Health;
	};
	const Case cases[] = {
		{"LightHit", {"Hit", ""}, 50},
		{"HeavyHit", {"HitAndStandUp", "StandUp", ""}, 30},
		{"StunHit", {"Stunn", ""}, 25},
		{"WebHit", {"WebDisable", ""}, 25},
		{"KnockDownHit", {"Knockdown", "FallDown", "GroundHit", "StandUp", ""}, 5},
	};
	for (const Case& one : cases)
	{
		Strike(Hero, Thug, one.Hit);
		EXPECT_EQ(Watch(Thug, 5), one.Story) << one.Hit;
		EXPECT_EQ(Thug.Health().CurrentHp(), one.Health) << one.Hit;
	}
	EXPECT_THAT(Complaints(), IsEmpty());
}
