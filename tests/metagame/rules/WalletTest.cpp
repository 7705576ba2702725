#include "metagame/resources/Cash.h"
#include "tests/metagame/rules/TestMetagame.h"

using namespace rooftop;
using testing::ElementsAre;

TEST(Wallet, Earns)
{
	TestMetagame game;
	game.Inventory.AddCash(Cash(100));
	EXPECT_EQ(game.Inventory.GetCash().Amount.Value(), 100);
	EXPECT_EQ(game.Stats.CumulativeIncome(), 100);
	EXPECT_THAT(game.Told(), ElementsAre("Save", "Save"));
}
