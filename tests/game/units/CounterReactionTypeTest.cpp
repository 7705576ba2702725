/*
 * Checks that reaction names compare without regard to case, keep their spelling, and that a
 * nameless one differs even from another nameless one.
 */
#include "game/units/CounterReactionType.h"

using namespace rooftop;

TEST(CounterReactionType, IgnoresCapitalsAndEqualsNothingWhenItIsNone)
{
	EXPECT_EQ(CounterReactionType("Dodge"), CounterReactionType("dODGE"));
	EXPECT_NE(CounterReactionType("Dodge"), CounterReactionType("Block"));
	EXPECT_EQ(CounterReactionType("Dodge").Name(), "Dodge");

	EXPECT_NE(CounterReactionType(), CounterReactionType());
	EXPECT_NE(CounterReactionType(), CounterReactionType(""));
}
