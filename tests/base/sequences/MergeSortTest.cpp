/*
 * Checks what the sort promises beyond sorting: equal items keep their order, and no item is lost
 * when the comparison is inconsistent or throws.
 */
#include "base/sequences/MergeSort.h"

#include "base/random/Random.h"

using namespace rooftop;

TEST(MergeSort, KeepsTheOrderOfEquals)
{
	std::vector<std::string> words = {"d2", "b1", "a1", "d1", "a2", "c1", "a0"};
	MergeSort(words, [](const std::string& left, const std::string& right) { return left[0] < right[0]; });
	EXPECT_THAT(words, testing::ElementsAre("a1", "a2", "a0", "b1", "c1", "d2", "d1"));
}

TEST(MergeSort, BearsComparisonsThatContradictThemselves)
{
	Random random(3);
	for (int count = 0; count < 70; ++count)
	{
		// Pointers that can only be moved reveal a lost item: a moved-from one would be null, and
		// one flag for each number shows that all are still there.
		std::vector<std::unique_ptr<int>> items;
		for (int i = 0; i < count; ++i)
			items.push_back(std::make_unique<int>(i));
		MergeSort(items, [&](const auto&, const auto&) { return random.Next(0, 2) == 0; });
		std::vector<bool> isThere(count);
		for (const auto& item : items)
			isThere[*item] = true;
		EXPECT_EQ(std::count(isThere.begin(), isThere.end(), true), count);
	}
}

TEST(MergeSort, LosesNothingWhenAComparisonFails)
{
	std::vector<std::string> words = {"c", "b", "a"};
	// Only a comparison with "c" on the right gives an answer, so the exception can come after the
	// sort has begun.
	auto fails = [](const std::string&, const std::string& right) { return right == "c" ? true : throw 1; };
	EXPECT_THROW(MergeSort(words, fails), int);
	EXPECT_THAT(words, testing::ElementsAre("c", "b", "a"));
}
