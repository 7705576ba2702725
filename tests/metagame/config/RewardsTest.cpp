/*
 * These tests check how content packs pick a number of drops and a rarity by weight, and how their
 * contents are listed by rarity. A random service that returns a fixed number replaces chance, so
 * each weighted choice can be worked out by hand. The pack Chest has ordinary data along with a
 * repeated rarity, while Start has just the cases that leave nothing to draw from.
 */
#include "base/Errors.h"
#include "base/random/DefaultRandomService.h"
#include "metagame/config/rewards/ContentPackConfig.h"
#include "metagame/config/rewards/ContentPackConfiguration.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::Pair;
using testing::ThrowsMessage;

namespace {

struct Dice : DefaultRandomService
{
	// The seed is irrelevant to the overridden Range, which returns Number instead of drawing.
	explicit Dice(int number) : DefaultRandomService(0), Number(number) {}
	using DefaultRandomService::Range;
	// The bounds are ignored, so a test must choose a number that fits the total weight.
	// Overriding this one hides the base class's other overloads of Range, hence the using
	// declaration above.
	int Range(int, int) override { return Number; }
	int Number;
};

struct ContentPacks : testing::Test, GivenConfig
{
	ContentPacks()
	{
		Write(Config.ContentPackSet, R"([
			{ "Id": "Chest",
				"DropCountSet": [{ "Count": 2, "Weight": 1 }, { "Count": 5, "Weight": 3 }],
				"DropRaritySet": [{ "Rarity": "Rare", "Weight": 0 }, { "Rarity": "Epic", "Weight": 1 }],
				"DropSet": [
					{ "Rarity": "Rare", "ContentDrop": [{ "Weight": 1 }, { "Weight": 2 }] },
					{ "Rarity": "Epic", "ContentDrop": [{ "Weight": 3 }] },
					{ "Rarity": "Common" }, { "Rarity": "Common" }] },
			{ "Id": "Start", "DropAll": true, "DropRaritySet": [{ "Weight": 0 }] }])");
	}

	ContentPackConfiguration Configuration{*this};
	ContentPackId Chest{"Chest"}, Start{"Start"};
};

} // namespace

TEST_F(ContentPacks, DrawByWeight)
{
	// The weights 1 and 3 make a total of 4. Number 0 falls to the first entry with count 2, and 1
	// to 3 fall to the second with count 5.
	for (auto [number, count] : {std::pair(0, 2), std::pair(1, 5), std::pair(3, 5)})
	{
		Dice dice(number);
		EXPECT_EQ(Configuration.GetDropCount(Chest, dice), count);
	}
	Dice dice(0);
	// Rare comes first but has weight 0, so even the lowest number must pass over it.
	EXPECT_EQ(Configuration.GetDropRarity(Chest, dice), Rarity::Epic);
	// Start has no drop counts at all, while its only rarity has weight 0. The messages keep these
	// two failures apart.
	EXPECT_THAT([&] { Configuration.GetDropCount(Start, dice); },
		ThrowsMessage<InvalidOperationException>("The collection is empty"));
	EXPECT_THAT([&] { Configuration.GetDropRarity(Start, dice); },
		ThrowsMessage<InvalidOperationException>("The total weight of items is 0"));
}

TEST_F(ContentPacks, HoldTheirContentsByRarity)
{
	const List<Owned<ContentDropData>>& rare = Config.ContentPackSet[0]->DropSet[0]->ContentDrop;
	const List<Owned<ContentDropData>>& epic = Configuration.GetContentDrop(Chest, Rarity::Epic);
	// The list runs through the rarities in config order and pairs each drop with its own. The two
	// Common sets hold no drops and add nothing.
	EXPECT_THAT(Configuration.GetContentDrop(Chest), ElementsAre(Pair(rare[0].Get(), Rarity::Rare),
		Pair(rare[1].Get(), Rarity::Rare), Pair(epic[0].Get(), Rarity::Epic)));
	EXPECT_TRUE(Configuration.ShouldDropAll(Start));

	EXPECT_THAT([&] { Configuration.GetContentDrop(Chest, Rarity::Legendary); },
		ThrowsMessage<ConfigurationException>("Can't find ContentPackDropConfig with rarity Legendary"));
	// Common has two sets, so asking for it alone is ambiguous, although the full list above
	// accepts both.
	EXPECT_THROW(Configuration.GetContentDrop(Chest, Rarity::Common), InvalidOperationException);
	EXPECT_THAT([&] { Configuration.ShouldDropAll(ContentPackId("Box")); },
		ThrowsMessage<ConfigurationException>("Can't find ContentPackConfig with id Box"));
	EXPECT_THROW(Configuration.ShouldDropAll(ContentPackId("")), ArgumentException);
}
