/*
 * Checks the numbers a unit carries, health, absorbed damage and skill energy, and the flags it
 * derives from its attributes. The fixture itself plays the energy settings and the cheat options,
 * so a test changes a rule by setting a field. Values are observed through subscriptions, and the
 * order in which listeners hear of a change is part of what is checked.
 */
#include "game/units/state/UnitState.h"

#include "base/Context.h"
#include "base/Log.h"
#include "game/units/ISkillEnergyCheatOptions.h"
#include "game/units/UnitSettings.h"
#include "metagame/rules/heroes/ISkillEnergySettings.h"

using namespace rooftop;
using testing::ElementsAre;

namespace {

struct UnitStateTest : testing::Test, ISkillEnergySettings, ISkillEnergyCheatOptions
{
	Context Fresh;
	UnitSettings Settings;
	bool IsUnlimited = false;
	// Stays last: it is given the fixture and the fields above, which must be built by then. It
	// asks the fixture anew, so IsUnlimited can change during a test.
	UnitState State{Settings, *this, *this};

	int RequiredAmountForUse() const override { return 33; }
	bool UnlimitedSkillEnergy() const override { return IsUnlimited; }
};

} // namespace

TEST_F(UnitStateTest, HealthStaysWithinItsLimits)
{
	State.InitHealthLimit(300);
	// 300 - 180 leaves 120, and 120 / 300 is 0.4.
	State.SpendHealth(180);
	EXPECT_FLOAT_EQ(State.HealthNormalized(), 0.4f);
	// Added to 120 this would overflow an int, so the sum has to be limited without wrapping
	// round.
	State.ReceiveHealth(std::numeric_limits<int>::max());
	EXPECT_EQ(State.Health().Value(), 300);
	State.SpendHealth(500);
	EXPECT_EQ(State.Health().Value(), 0);

	State.SetAbsorbHealth(3);
	State.SetAbsorbHealth(3.05f);
	EXPECT_EQ(State.AbsorbHealth().Value(), 3);
	State.SetAbsorbHealth(-5);
	EXPECT_EQ(State.AbsorbHealth().Value(), 0);
}

TEST_F(UnitStateTest, SkillEnergyIsGatheredAndSpent)
{
	std::vector<int> told;
	const Subscription received = State.OnReceiveSkillEnergy().Subscribe([&](int amount) { told.push_back(amount); });
	// Spending is noted as a negative number, so one list shows both kinds in their order.
	const Subscription spent = State.OnSpendSkillEnergy().Subscribe([&](int amount) { told.push_back(-amount); });

	// Setting tells nobody, so 10 is the first entry. 30 is short of 33; 40 is enough, and
	// progress stops at 1. Nothing of the surplus 7 remains after spending.
	State.SetSkillEnergy(30);
	EXPECT_FALSE(State.HaveEnoughSkillEnergy());
	State.ReceiveSkillEnergy(10);
	EXPECT_EQ(State.GetSkillEnergyProgress(), 1);
	State.SpendSkillEnergy();
	EXPECT_EQ(State.SkillEnergy().Value(), 0);
	IsUnlimited = true;
	EXPECT_TRUE(State.HaveEnoughSkillEnergy());
	// Without a limit a use costs nothing, and is told as 0.
	State.SpendSkillEnergy();
	EXPECT_THAT(told, ElementsAre(10, -33, 0));
}

TEST_F(UnitStateTest, FollowsTheAttributesBeforeOthersHearOfThem)
{
	std::vector<bool> battles;
	const Subscription battle = State.InBattle().Subscribe([&](bool isIn) { battles.push_back(isIn); });
	bool wasKnown = false;
	// The flags are read inside the listener: the state must have updated them before it runs.
	// ForceInBattle already counts as battle, so InBattle afterwards brings no second true.
	const Subscription other = State.Attributes().OnAttributesChanged().Subscribe(
		[&] { wasKnown = State.InBattle().Value() && !State.IsOnGround() && State.IsSitting(); });

	State.Attributes().TryApply(std::vector{UnitAttribute::InAir, UnitAttribute::Crouch, UnitAttribute::ForceInBattle});
	EXPECT_TRUE(wasKnown);
	State.Attributes().TryApply(UnitAttribute::InBattle);
	EXPECT_THAT(battles, ElementsAre(false, true));
}

TEST_F(UnitStateTest, AHealthBarThatFailsSavesNobody)
{
	std::vector<LogLine>& logged = Log::Current().KeepLines();
	State.InitHealthLimit(10);
	// Subscribing calls this at once with the full 10, which must not throw. The failure at 0 is
	// logged, and the health is spent nevertheless.
	const Subscription bar = State.Health().Subscribe([](int health) {
		if (health < 10)
			throw InvalidOperationException("The bar is gone.");
	});
	State.SpendHealth(10);
	EXPECT_EQ(State.Health().Value(), 0);
	ASSERT_EQ(logged.size(), 1u);
	EXPECT_EQ(logged[0].Message, "The bar is gone.");
}
