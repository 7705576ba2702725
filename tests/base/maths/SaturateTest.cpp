/*
 * Checks whole-number arithmetic and casts that stop at the limits of the type instead of wrapping
 * around.
 */
#include "base/maths/Saturate.h"

using namespace rooftop;

TEST(Saturate, AmountsStayAtTheLimits)
{
	EXPECT_EQ(SaturatedAdd(INT_MAX - 1, 5), INT_MAX);
	EXPECT_EQ(SaturatedAdd(INT_MIN, -1), INT_MIN);
	EXPECT_EQ(SaturatedAdd(INT_MAX, INT_MIN), -1);
	EXPECT_EQ(SaturatedSubtract(INT_MIN, 1), INT_MIN);
	EXPECT_EQ(SaturatedSubtract(0, INT_MIN), INT_MAX);
	EXPECT_EQ(SaturatedMultiply(INT_MIN, -1), INT_MAX);
	EXPECT_EQ(SaturatedMultiply(-100'000, 100'000), INT_MIN);
	EXPECT_EQ(SaturatedMultiply(250, 4), 1000);
}

TEST(Saturate, CastsKeepTheWholePart)
{
	EXPECT_EQ(SaturatedCast<int>(-2.9), -2);
	EXPECT_EQ(SaturatedCast<int>(1e10), INT_MAX);
	EXPECT_EQ(SaturatedCast<int>(-INFINITY), INT_MIN);
	EXPECT_EQ(SaturatedCast<int>(NAN), 0);
	// 9.3e18 lies above the largest 64-bit number, about 9.22e18. The next case is exactly the
	// smallest one and must come through unchanged.
	EXPECT_EQ(SaturatedCast<std::int64_t>(9.3e18), INT64_MAX);
	EXPECT_EQ(SaturatedCast<std::int64_t>(-9.223372036854775808e18), INT64_MIN);
}
