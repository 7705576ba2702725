/*
 * Checks how a content pack draws its contents, with dice whose throws the test decides. Fill
 * writes one pack into the configuration, and Drop loads the dice, opens the pack and returns the
 * heroes that fell out. The dice also record how many sides each throw had, which reveals the
 * weights still in play at each step.
 */
#include "base/random/DefaultRandomService.h"
#include "metagame/config/rewards/ContentPackConfig.h"
#include "metagame/config/rewards/ContentPackConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/rewards/ContentPack.h"
#include "tests/ErrorOf.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Throws what a test wants and keeps how many sides each throw had.
struct LoadedDice : DefaultRandomService
{
	LoadedDice() : DefaultRandomService(0) {}

	// The throw is chosen by how many have been made so far. If the pack throws more often than
	// the test planned, at() raises an exception instead of returning a made-up value.
	int Range(int, int maxValue) override
	{
		Sides.push_back(maxValue);
		return Throws.at(Sides.size() - 1);
	}

	std::vector<int> Throws;
	std::vector<int> Sides;
};

struct Crate : testing::Test, GivenConfig
{
	// The argument is the inside of a JSON object without its braces, so fragments can be put
	// before one another, as GivesEverything does with "DropAll".
	void Fill(const std::string& crate) { Write(Config.ContentPackSet, R"([{ "Id": "Crate", )" + crate + "}]"); }

	std::vector<std::string> Drop(std::vector<int> throws = {})
	{
		Dice.Throws = std::move(throws);
		// Range takes its position from the size of this list, so leftovers would make it skip the
		// new throws.
		Dice.Sides.clear();
		Items = ContentPack(ContentPackId("Crate"), Configuration, Dice).DropContent();
		std::vector<std::string> heroes;
		for (const ContentItem& item : Items)
			heroes.emplace_back(dynamic_cast<CharacterContent&>(*item.Content).CharacterId.View());
		return heroes;
	}

	ContentPackConfiguration Configuration{*this};
	LoadedDice Dice;
	std::vector<ContentItem> Items;
};

const std::string heroes = R"(
	"DropCountSet": [{ "Count": 0, "Weight": 1 }, { "Count": 2, "Weight": 1 }, { "Count": 3, "Weight": 1 }],
	"DropRaritySet": [{ "Rarity": "Common", "Weight": 6 }, { "Rarity": "Rare", "Weight": 2 }],
	"DropSet": [
		{ "Rarity": "Common", "ContentDrop": [
			{ "Weight": 5, "Content": { "$type": "CharacterContent", "CharacterId": "Korvex", "Level": 1 } },
			{ "Weight": 3, "Content": { "$type": "CharacterContent", "CharacterId": "Varu", "Level": 1 } }] },
		{ "Rarity": "Rare", "ContentDrop": [
			{ "Weight": 1, "Content": { "$type": "CharacterContent", "CharacterId": "Varu", "Level": 5 } },
			{ "Weight": 1, "Content": { "$type": "CharacterContent", "CharacterId": "Ruved", "Level": 1 } }] }])";

} // namespace

TEST_F(Crate, DrawsHowManyThenEachRarityAndContent)
{
	Fill(heroes);
	// Throw 1 of 3 picks the count 2. Then 0 of 8 is Common and 7 lies past Korvex's 5, so Varu
	// falls. Next, 6 of 8 is Rare, and with Varu out only Ruved's weight of 1 remains.
	EXPECT_THAT(Drop({1, 0, 7, 6, 0}), ElementsAre("Varu", "Ruved"));
	EXPECT_THAT(Dice.Sides, ElementsAre(3, 8, 8, 8, 1)); // Varu is out, whatever his level
	EXPECT_EQ(Items[0].Rarity, Rarity::Common);
	EXPECT_EQ(Items[1].Rarity, Rarity::Rare);
	EXPECT_TRUE(Items[1].IsHide);

	EXPECT_THAT(Drop({0}), IsEmpty());
}

TEST_F(Crate, HasNothingLeft)
{
	Fill(heroes);
	// Throw 2 asks for three items. Korvex and Varu empty the Common list, and the third Common
	// finds nothing left.
	EXPECT_EQ(ErrorOf([&] { Drop({2, 0, 0, 0, 0, 0}); }), "The collection is empty");
}

TEST_F(Crate, GivesEverything)
{
	Fill(R"("DropAll": true,)" + heroes);
	// Everything comes in the order written, and Varu stays in twice since nothing is ruled out
	// here.
	EXPECT_THAT(Drop(), ElementsAre("Korvex", "Varu", "Varu", "Ruved"));
	EXPECT_THAT(Dice.Sides, IsEmpty());

	dynamic_cast<CharacterContent&>(*Items[0].Content).CharacterId = CharacterId::Ruved; // a copy
	EXPECT_THAT(Drop(), ElementsAre("Korvex", "Varu", "Varu", "Ruved"));
}
