#include "studio/ListUtility.h"

using namespace rooftop;
using testing::ElementsAre;

TEST(ListUtility, MovesTheLastToTheFront)
{
	std::vector<char> letters{'a', 'b', 'c'};
	ListUtility::MoveForward(letters, 1);
	EXPECT_THAT(letters, ElementsAre('c', 'a', 'b'));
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
