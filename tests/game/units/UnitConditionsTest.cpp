/*
 * Reads conditions from JSON as the content writes them, and checks which attributes, attacks and
 * focus values they let through. The "$type" in the text picks the class, and the caller asks for
 * the interface it expects. Nested conditions are read the same way, so the tests build larger
 * texts out of the small ones below.
 */
#include "base/Context.h"
#include "base/records/Json.h"
#include "game/combat/DamageAttribute.h"
#include "game/combat/IDamageAttributeCondition.h"
#include "game/units/FocusMultiplicationConfig.h"
#include "game/units/IAttributeCondition.h"
#include "game/units/IUnitCondition.h"
#include "game/units/UnitAttribute.h"
#include "tests/game/PartialUnit.h"

using namespace rooftop;

namespace {

template<class Condition>
Owned<Condition> Read(const std::string& text)
{
	return ReadDocument<Condition>(text);
}

const std::string InAir = R"({"$type": "AttributesCondition", "Attribute": "InAir"})";
// Operator 1 turns the condition round: it passes while Dead is absent, so also for a unit without
// attributes.
const std::string NotDead = R"({"$type": "AttributesCondition", "Attribute": "Dead", "Operator": 1})";
const std::string Ranged = R"({"$type": "DamageAttributeCondition", "Attribute": "Ranged"})";

} // namespace

TEST(UnitConditions, OfAttributes)
{
	struct Case { std::string Condition; std::vector<UnitAttribute> Attributes; bool IsPassed; };
	// Joined by a comma, the two fit straight between the brackets of a JSON array.
	const std::string both = InAir + ", " + NotDead;
	// Names are compared with their case, so "inair" is not InAir. Of an empty list, And passes
	// and Or fails.
	const Case cases[] = {
		{InAir, {UnitAttribute::Moving, UnitAttribute("InAir")}, true},
		{InAir, {UnitAttribute("inair")}, false},
		{NotDead, {}, true},
		{R"({"$type": "AttributesAndCondition", "AndConditions": [)" + both + "]}", {UnitAttribute::InAir}, true},
		{R"({"$type": "AttributesAndCondition", "AndConditions": [)" + both + "]}", {}, false},
		{R"({"$type": "AttributesOrCondition", "OrConditions": [)" + both + "]}", {UnitAttribute::Dead}, false},
		{R"({"$type": "AttributesOrCondition", "OrConditions": [)" + both + "]}", {}, true},
		{R"({"$type": "AttributesAndCondition", "AndConditions": []})", {}, true},
		{R"({"$type": "AttributesOrCondition", "OrConditions": []})", {}, false},
	};
	for (const Case& one : cases)
		EXPECT_EQ(Read<IAttributeCondition>(one.Condition)->IsPassed(one.Attributes), one.IsPassed) << one.Condition;
}

TEST(UnitConditions, AHitPiercesIfItsKindAndTheUnitFit)
{
	const PartialUnit unit; // asking it for anything is an error
	const DamageAttribute ranged[] = {DamageAttribute::Ranged};
	const std::string start = R"({"$type": "CanPierceDamageCondition")";
	EXPECT_TRUE(Read<ICanPierceDamageCondition>(start + "}")->IsPassed(unit, {}));
	// Checking health would ask the unit, which is an error here. The attack has no Ranged
	// attribute, so the answer must be false before the second condition is looked at.
	const std::string needsState = R"(, "AttributesCondition": {"$type": "UnitHealthCondition"})";
	EXPECT_FALSE(Read<ICanPierceDamageCondition>(start + R"(, "AttackCondition": )" + Ranged + needsState + "}")
					 ->IsPassed(unit, {}));
	EXPECT_TRUE(Read<ICanPierceDamageCondition>(start + R"(, "AttackCondition": )" + Ranged + "}")->IsPassed(unit, ranged));
}

TEST(FocusMultiplicationConfig, CountsFromAboveOneBorderUpToTheOther)
{
	// Borders are shares, may stand in either order, and the lower one is excluded. 10 lies on the
	// lower border of the first range and gets 1. 30 fits both 0.1 to 0.3 and 0.2 to 1, and the
	// first wins with 1.5. 31 fits only the second and gets 2.
	const FocusMultiplicationConfig config{{{1.5f, {0.3f, 0.1f}}, {2, {0.2f, 1}}}};
	EXPECT_EQ(config.GetDamageMultiplier(10), 1);
	EXPECT_EQ(config.GetDamageMultiplier(30), 1.5f);
	EXPECT_EQ(config.GetDamageMultiplier(31), 2);
}
