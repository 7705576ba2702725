/*
 * Checks random picks, shuffling and looped access with Dice, a random service that gives out
 * prepared numbers. Because each number is checked against the range asked for, the tests fix how
 * many rolls are made and how wide each one is. A Dice without numbers shows that a call makes no
 * roll at all.
 */
#include "base/sequences/IReadOnlyListExtensions.h"

#include "base/random/DefaultRandomService.h"
#include "base/records/List.h"

using namespace rooftop;

namespace {

// Answers whole-numbered ranges from a list and fails when it is asked for more.
struct Dice : DefaultRandomService
{
	explicit Dice(std::vector<int> numbers = {}) : DefaultRandomService(0), Numbers(std::move(numbers)) {}

	using DefaultRandomService::Range;
	// The upper bound is exclusive. With no numbers left, at() throws std::out_of_range, so one
	// roll too many fails the test.
	int Range(int min, int max) override
	{
		int number = Numbers.at(Next++);
		EXPECT_TRUE(min <= number && number < max);
		return number;
	}

	std::vector<int> Numbers;
	std::size_t Next = 0;
};

using Picks = IEnumerableExtensions;

std::vector<std::string> Values(const auto& pointers)
{
	std::vector<std::string> values;
	for (const auto* pointer : pointers)
		values.push_back(*pointer);
	return values;
}

int LengthOf(const std::string& word) { return static_cast<int>(word.size()); }

} // namespace

TEST(IEnumerableExtensions, OnePick)
{
	List<std::string> words = {"a", "bb", "ccc"};
	Dice dice({2, 0, 1});
	EXPECT_EQ(Picks::SelectRandom(words, dice), &words[2]);
	auto isLong = [](const std::string& word) { return word.size() > 1; };
	// The roll counts only the matching words: 0 is "bb" and 1 is "ccc". The result points into
	// the list itself.
	EXPECT_EQ(Picks::SelectRandom(words, isLong, dice), &words[1]);
	EXPECT_EQ(Picks::SelectRandom(words, isLong, dice), &words[2]);

	Dice none;
	List<std::string> empty = Empty;
	EXPECT_EQ(Picks::SelectRandom(empty, none), nullptr);
	EXPECT_EQ(Picks::SelectRandom(words, [](auto&) { return false; }, none), nullptr);
	// A list made without Empty is absent, not empty, and is refused instead of giving null.
	List<std::string> absent;
	EXPECT_THROW(Picks::SelectRandom(absent, none), ArgumentNullException);

	EXPECT_EQ(Picks::FindIndex(words, isLong), 1);
	EXPECT_EQ(Picks::FindIndex(empty, isLong), -1);
	EXPECT_EQ(IReadOnlyListExtensions::IndexOf(List<int>{3, 5, 5}, 5), 1);
	EXPECT_EQ(IReadOnlyListExtensions::IndexOf(words, "nowhere"), -1);
}

TEST(IEnumerableExtensions, SeveralPicks)
{
	std::vector<std::string> words = {"a", "b", "c", "d"};
	// The first 3 picks "d"; the second 3 hits it again and is rolled anew, and 0 picks "a". The
	// range stays at four throughout.
	Dice dice({3, 3, 0});
	EXPECT_THAT(Values(Picks::SelectRandom(words, dice, 2)), testing::ElementsAre("d", "a"));

	Dice none;
	// When all are wanted there is nothing to choose, so they come in their own order without a
	// roll.
	auto all = Picks::SelectRandom(words, none, 4);
	EXPECT_THAT(Values(all), testing::ElementsAreArray(words));
	EXPECT_EQ(all[0], &words[0]);
	EXPECT_THAT(Picks::SelectRandom(words, none, 0), testing::IsEmpty());
}

TEST(IEnumerableExtensions, WeightedPicks)
{
	std::vector<std::string> words = {"", "ccc", "a"};
	// The weights are 0, 3 and 1, so 0 to 2 fall on "ccc" and 3 on "a". The empty word can never
	// be hit.
	for (int number = 0; number < 4; ++number)
	{
		Dice dice({number});
		EXPECT_EQ(*Picks::SelectWeightedRandom(words, LengthOf, dice), number < 3 ? "ccc" : "a");
	}
	Dice none;
	// Only two words have any weight and two are wanted, so no roll is needed.
	EXPECT_THAT(Values(Picks::SelectWeightedRandom(words, LengthOf, none, 2)), testing::ElementsAre("ccc", "a"));
	// With the weights 0, 3, 1 and 2, the roll 3 lies just behind the share of "ccc" and gives
	// "a"; then 2 is the last number of "ccc".
	Dice dice({3, 2});
	words.push_back("bb");
	EXPECT_THAT(Values(Picks::SelectWeightedRandom(words, LengthOf, dice, 2)), testing::ElementsAre("a", "ccc"));

	auto refusal = [&](std::vector<std::string> list) {
		try
		{
			Picks::SelectWeightedRandom(list, LengthOf, none);
		}
		catch (const InvalidOperationException& error)
		{
			return std::string(error.what());
		}
		return std::string();
	};
	EXPECT_EQ(refusal({}), "The collection is empty");
	EXPECT_EQ(refusal({"", ""}), "The total weight of items is 0");
}

TEST(IEnumerableExtensions, ShuffleCopies)
{
	const std::vector<std::string> words = {"a", "b", "c", "d"};
	// Swaps run from the end: 0 gives d b c a, 1 gives d c b a, and the last 1 swaps "c" with
	// itself. Four elements thus take three rolls.
	Dice dice({0, 1, 1});
	EXPECT_THAT(Picks::Shuffle(words, dice), testing::ElementsAre("d", "c", "b", "a"));
	Dice none;
	EXPECT_THAT(Picks::Shuffle(std::vector<int>{5}, none), testing::ElementsAre(5));
}

TEST(IEnumerableExtensions, ElementsInLoops)
{
	struct Mission { char Name; LoopType Pass; };
	auto passOf = [](const Mission& mission) { return mission.Pass; };
	std::vector<Mission> missions = {{'A', LoopType::FirstPassOnly}, {'B', LoopType::Any},
		{'C', LoopType::RepeatOnly}, {'D', LoopType::Any}};
	std::string names;
	// Levels count from 1, and 0 is treated like 1. The first pass is A B D for levels 1 to 3,
	// then B C D repeats from level 4.
	for (int level = 0; level <= 8; ++level)
		names += Picks::GetElementInLoop(missions, level, passOf).Name;
	EXPECT_EQ(names, "AABDBCDBC");

	missions = {{'A', LoopType::FirstPassOnly}, {'B', LoopType::FirstPassOnly}};
	EXPECT_EQ(Picks::GetElementInLoop(missions, 2, passOf).Name, 'B');
	try
	{
		// Level 3 would begin the repeats, but both missions belong to the first pass only.
		Picks::GetElementInLoop(missions, 3, passOf);
		FAIL();
	}
	catch (const InvalidOperationException& error)
	{
		EXPECT_STREQ(error.what(), "Not found element in dataset 0 0");
	}

	std::vector<int> numbers = {10, 20, 30};
	// This index counts from 0: 7 modulo 3 is 1, which is 20.
	EXPECT_EQ(Picks::GetLoopedElement(numbers, 7), 20);
	EXPECT_THROW(Picks::GetLoopedElement(numbers, -1), ArgumentOutOfRangeException);
	numbers.clear();
	EXPECT_THROW(Picks::GetLoopedElement(numbers, 0), InvalidOperationException);
}
