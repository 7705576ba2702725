/*
 * Checks that a squad member and the unit on the street agree in both directions: wounds and
 * energy go from the unit to the member, and healing the squad reaches the unit.
 */
#include "game/flow/squad/PlayerHealth.h"
#include "game/units/IHealthSystem.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "metagame/rules/heroes/IHeroSquadMember.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"
#include "tests/game/units/UnitWorld.h"

using namespace rooftop;

struct HeroSquadMediatorTest : UnitWorld {};

TEST_F(HeroSquadMediatorTest, TheSquadKnowsTheWoundsAndTheEnergyOfItsHero)
{
	IUnit& hero = SpawnHero("Korvex");
	IHeroSquadMember& member = Get<IHeroesSquadService>().SelectedMember();
	EXPECT_EQ(member.HealthNormalized().Value(), 1);
	hero.Health().Subtract(hero.Health().MaxHp() / 2);
	EXPECT_NEAR(member.HealthNormalized().Value(), 0.5f, 0.01f);
	hero.State().ReceiveSkillEnergy(10);
	EXPECT_EQ(member.SkillEnergy().Value(), 10);

	// No time passes before the checks, so unit and member both have to be full at once.
	Get<IHeroesSquadService>().RestoreSquadHealth();
	EXPECT_EQ(hero.Health().CurrentHp(), hero.Health().MaxHp());
	EXPECT_EQ(member.HealthNormalized().Value(), 1);
	EXPECT_THAT(Complaints(), testing::IsEmpty());
}
