/*
 * Checks how a unit's set of attributes changes, what it derives from other attributes and how
 * often it tells its listeners. Tests first fill the list of calculated conditions where they need
 * one, then call New, then change the state and compare its text and the number of tellings. The
 * text keeps the order in which attributes came in.
 */
#include "game/units/state/UnitAttributesState.h"

#include "base/Context.h"
#include "base/Log.h"
#include "game/units/UnitSettings.h"
#include "game/units/conditions/AttributeConditions.h"

using namespace rooftop;
using testing::ElementsAre;
using Attribute = UnitAttribute;

namespace {

// The attribute follows from another one: from its presence, or from its absence.
CalculatedUnitAttributeCondition Follows(Attribute attribute, Attribute other, bool fromPresence = true)
{
	auto condition = Make<AttributesCondition>();
	condition->Attribute = other;
	condition->Operator = fromPresence ? AttributeConditionOperator::Included : AttributeConditionOperator::Excluded;
	return {attribute, std::move(condition)};
}

struct UnitAttributesStateTest : testing::Test
{
	Context Fresh;
	std::vector<LogLine>& Logged = Log::Current().KeepLines();
	// Fill it before New, which hands it to the constructor.
	std::vector<CalculatedUnitAttributeCondition> Calculated;
	int Told = 0;

	// A new one, which counts what it tells.
	UnitAttributesState& New()
	{
		_state = std::make_unique<UnitAttributesState>(Calculated);
		_listening = _state->OnAttributesChanged().Subscribe([this] { ++Told; });
		return *_state;
	}

private:
	// Declared before the subscription so that it is destroyed after it.
	std::unique_ptr<UnitAttributesState> _state;
	Subscription _listening;
};

} // namespace

TEST_F(UnitAttributesStateTest, TellsEachChangeOnce)
{
	UnitAttributesState& state = New();
	state.TryApply(Attribute::InAir);
	state.TryApply(Attribute::InAir);
	EXPECT_EQ(Told, 1);

	// InAir is there already and two are new, yet the whole list counts as one change.
	state.TryApply(std::vector{Attribute::Moving, Attribute::InAir, Attribute::Dead});
	EXPECT_EQ(Told, 2);
	EXPECT_EQ(state.ToString(), "|InAir|Moving|Dead|");
	EXPECT_TRUE(state.HasAny(Attribute::DeadAttributes));
	EXPECT_FALSE(state.HasAny({}));

	// Removing what he doesn't have is no change, so nobody is told.
	state.TryRemove(Attribute::Stunned);
	EXPECT_EQ(Told, 2);
	state.TryRemove(state.Attributes()); // its own live list
	EXPECT_EQ(Told, 3);
	EXPECT_EQ(state.ToString(), "|");
}

TEST_F(UnitAttributesStateTest, KnowsWhatFollowsFromOthers)
{
	// The dependent rule comes first on purpose: IgnoreFallDamage needs Waiting, which only the
	// second rule brings. One pass down the list would miss it.
	Calculated.push_back(Follows(Attribute::IgnoreFallDamage, Attribute::Waiting));
	Calculated.push_back(Follows(Attribute::Waiting, Attribute::Moving, false));
	UnitAttributesState& state = New();
	EXPECT_EQ(state.ToString(), "|Waiting|IgnoreFallDamage|");

	// Moving takes Waiting away, and IgnoreFallDamage goes with it: three changes, told once.
	state.TryApply(Attribute::Moving);
	EXPECT_EQ(state.ToString(), "|Moving|");
	EXPECT_EQ(Told, 1) << "however much follows";

	state.TryApply(Attribute::Dead);
	state.Reset();
	EXPECT_EQ(state.ToString(), "|Waiting|IgnoreFallDamage|");
}

TEST_F(UnitAttributesStateTest, GivesUpWhereOneUndoesTheOther)
{
	// Waiting follows from its own absence: absent, it is added; present, it is removed. That
	// never settles, so the state must stop and log it.
	Calculated.push_back(Follows(Attribute::Waiting, Attribute::Waiting, false));
	New().TryApply(Attribute::Moving);
	ASSERT_FALSE(Logged.empty());
	EXPECT_THAT(Logged[0].Message, testing::HasSubstr("undo each other"));
}

TEST_F(UnitAttributesStateTest, CanChangeWhileItTells)
{
	UnitAttributesState& state = New();
	const Subscription dying = state.OnAttributesChanged().Subscribe([&] {
		// The removal tells again from within the telling. That ends by itself, as the second time
		// Moving is already gone and nothing changes.
		if (state.Has(Attribute::Dying))
			state.TryRemove(Attribute::Moving);
	});
	state.TryApply(std::vector{Attribute::Moving, Attribute::Dying});
	EXPECT_EQ(state.ToString(), "|Dying|");
}
