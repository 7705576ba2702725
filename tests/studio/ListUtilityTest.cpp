/*
 * Tests ListUtility on a std::vector and on List, since both can be passed to it.
 */
#include "studio/ListUtility.h"

#include "base/records/List.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::UnorderedElementsAre;

TEST(ListUtility, MovesTheLastToTheFront)
{
	std::vector<char> letters{'a', 'b', 'c'};
	ListUtility::MoveForward(letters, 1);
	EXPECT_THAT(letters, ElementsAre('c', 'a', 'b'));
	// Neither 300 nor a negative number changes the order of the three letters. The empty list
	// below accepts 0 but throws at 1.
	ListUtility::MoveForward(letters, 300);
	ListUtility::MoveForward(letters, -1);
	EXPECT_THAT(letters, ElementsAre('c', 'a', 'b'));

	std::vector<int> none;
	ListUtility::MoveForward(none, 0);
	EXPECT_THROW(ListUtility::MoveForward(none, 1), ArgumentOutOfRangeException);
	EXPECT_FALSE(ListUtility::HasIndex(none, 0));
	EXPECT_TRUE(ListUtility::HasIndex(letters, 2));
	EXPECT_FALSE(ListUtility::HasIndex(letters, 3));
}

TEST(ListUtility, TakesListsOfRecords)
{
	List<std::string> moves = {"punch", "kick", "throw"};
	ListUtility::MoveForward(moves, 1);
	EXPECT_THAT(moves.Items(), ElementsAre("throw", "punch", "kick"));
	// The order after shuffling is left to chance, so only the contents are compared.
	ListUtility::Shuffle(moves);
	EXPECT_THAT(moves.Items(), UnorderedElementsAre("throw", "punch", "kick"));
	EXPECT_TRUE(ListUtility::HasIndex(moves, 2));
	EXPECT_FALSE(ListUtility::HasIndex(moves, 3));
}
