/*
 * Checks which exception each AssertUtils check throws and with what words. Refusal runs a check
 * and turns the outcome into one string, either "passed" or the argument's name and the message,
 * so that each case is a single comparison.
 */
#include "base/AssertUtils.h"

#include "base/Errors.h"
#include "base/ids/Id.h"
#include "base/records/List.h"
#include "base/records/Owned.h"

using namespace rooftop;

namespace {

struct ItemId : Id<ItemId>
{
	using Id::Id;
};

// The message and the argument's name, as the error of exactly this kind holds them.
template<class Error>
std::string Refusal(auto check)
{
	try
	{
		check();
	}
	catch (const Exception& error)
	{
		// Compares the exact type, so an ArgumentNullException doesn't pass for a plain
		// ArgumentException though a catch might take both. A mismatch fails the test but still
		// returns the text.
		EXPECT_EQ(typeid(error), typeid(Error));
		// Only argument errors carry a name. Others, such as InvalidOperationException, give their
		// message alone.
		auto* argument = dynamic_cast<const ArgumentException*>(&error);
		return argument ? argument->ArgumentName() + ": " + error.what() : error.what();
	}
	return "passed";
}

} // namespace

TEST(AssertUtils, WhatIsMissingIsRefused)
{
	int number = 5;
	auto refusal = [](const auto& argument) {
		return Refusal<ArgumentNullException>([&] { AssertUtils::NotNull(argument, "item"); });
	};
	// Empty is not missing: an empty string, id or list passes, and so does a plain number, which
	// can't be null.
	EXPECT_EQ(refusal(&number), "passed");
	EXPECT_EQ(refusal(number), "passed");
	EXPECT_EQ(refusal(std::string()), "passed");
	EXPECT_EQ(refusal(std::string_view()), "passed");
	EXPECT_EQ(refusal(ItemId("")), "passed");
	EXPECT_EQ(refusal(List<int>(Empty)), "passed");

	std::string missing = "item: Argument 'item' can't be null.";
	EXPECT_EQ(refusal(static_cast<int*>(nullptr)), missing);
	EXPECT_EQ(refusal(std::shared_ptr<int>()), missing);
	EXPECT_EQ(refusal(Owned<int>()), missing);
	// A Text, ItemId or List made without a value counts as null, unlike the ones made empty
	// above.
	EXPECT_EQ(refusal(Text()), missing);
	EXPECT_EQ(refusal(ItemId()), missing);
	EXPECT_EQ(refusal(List<int>()), missing);

	// The number is fine; it is the missing name that is refused, under its own name and with no
	// message.
	EXPECT_EQ(Refusal<ArgumentNullException>([&] { AssertUtils::NotNull(number, nullptr); }), "argumentName: ");
}

TEST(AssertUtils, OnlyTheEmptyTextIsEmpty)
{
	// Called bare, since an exception would fail the test by itself. A space counts as text.
	AssertUtils::NotEmpty(std::string(" "), "id");
	AssertUtils::NotEmpty(ItemId("Cash"), "id");
	std::string empty = "id: Argument 'id' can't be empty.";
	EXPECT_EQ(Refusal<ArgumentException>([] { AssertUtils::NotEmpty("", "id"); }), empty);
	EXPECT_EQ(Refusal<ArgumentException>([] { AssertUtils::NotEmpty(ItemId(""), "id"); }), empty);
	// Null is tested before empty, so a missing id gets the more exact error.
	EXPECT_EQ(Refusal<ArgumentNullException>([] { AssertUtils::NotEmpty(ItemId(), "id"); }),
		"id: Argument 'id' can't be null.");
}

TEST(AssertUtils, ConditionsAndOrder)
{
	EXPECT_EQ(Refusal<ArgumentException>([] { AssertUtils::IsValidArg(false, "node"); }),
		"node: Invalid value of argument");
	EXPECT_EQ(Refusal<ArgumentException>([] { AssertUtils::IsValidArg(false, "node", "Node does not exist"); }),
		"node: Node does not exist");

	// Takes the check as a value, which is why the calls below must spell out <int>.
	auto refusal = [](auto check, int value1, int value2) {
		return Refusal<InvalidOperationException>([&] { check(value1, "first", value2, "second"); });
	};
	EXPECT_EQ(refusal(AssertUtils::Greater<int>, 1, 0), "passed");
	// Equal values are what divides the strict checks from the others: 0 and 0 fail here and pass
	// GreaterOrEqual.
	EXPECT_EQ(refusal(AssertUtils::Greater<int>, 0, 0), "The first value must be bigger than the second value");
	EXPECT_EQ(refusal(AssertUtils::GreaterOrEqual<int>, 0, 0), "passed");
	EXPECT_EQ(refusal(AssertUtils::GreaterOrEqual<int>, 0, 1),
		"The first value must be greater than or equal to the second value");
	EXPECT_EQ(refusal(AssertUtils::Less<int>, 0, 1), "passed");
	EXPECT_EQ(refusal(AssertUtils::Less<int>, 0, 0), "The first value must be less than the second value");
	EXPECT_EQ(refusal(AssertUtils::LessOrEqual<int>, 0, 0), "passed");
	EXPECT_EQ(refusal(AssertUtils::LessOrEqual<int>, 1, 0),
		"The first value must be less than or equal to the second value");
}

TEST(AssertUtils, RangesCheckTheirBoundsFirst)
{
	// Both ends belong to the range; for InRangeExclusive the same 5 is already outside.
	AssertUtils::InRange(5, "level", 1, 5);
	AssertUtils::InRange(1, "level", 1, 5);
	EXPECT_EQ(Refusal<ArgumentOutOfRangeException>([] { AssertUtils::InRange(6, "level", 1, 5); }),
		"level: The argument value must be in range [1, 5].");
	EXPECT_EQ(Refusal<ArgumentOutOfRangeException>([] { AssertUtils::InRangeExclusive(5, "level", 1, 5); }),
		"level: The argument value must be in range (1, 5).");
	EXPECT_EQ(Refusal<ArgumentOutOfRangeException>([] { AssertUtils::InRange(2.0f, "share", 0.5f, 1.0f); }),
		"share: The argument value must be in range [0.5, 1].");
	// 3 is in neither order of these bounds a bad value, so the error is about the bounds and is
	// no argument error.
	EXPECT_EQ(Refusal<InvalidOperationException>([] { AssertUtils::InRange(3, "level", 5, 1); }),
		"The min value must be less than or equal to the max value");
	// With both ends left out, 2 to 2 can hold nothing, so equal bounds are refused here.
	EXPECT_EQ(Refusal<InvalidOperationException>([] { AssertUtils::InRangeExclusive(2, "level", 2, 2); }),
		"The min value must be less than the max value");
}
