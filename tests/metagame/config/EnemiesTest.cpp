/*
 * Checks how an enemy's stats and drop are found when the configuration lists enemies in groups.
 * The fixture is test, configuration and provider in one, and its tests ask the same
 * EnemyConfiguration about units that stand in one group, in several or in none.
 */
#include "base/Errors.h"
#include "metagame/config/enemies/EnemyConfiguration.h"
#include "metagame/config/enemies/EnemySetConfig.h"
#include "metagame/contents/ResourceContent.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::ThrowsMessage;

namespace {

struct Enemies : testing::Test, GivenConfig
{
	Enemies()
	{
		// Configuration is initialized before this body runs, so it finds these entries only by
		// reading Config when asked. Brute stands in two groups of each set to make its lookups
		// ambiguous.
		Write(Config.EnemySet, R"({
			"EnemyStatsSet": [
				{ "Units": ["Thug", "Brute"], "StatSet": [
					{ "CampaignLevel": 1, "Stats": [{ "Name": "baseHealth", "Value": 60 }] },
					{ "CampaignLevel": 5, "Stats": [{ "Name": "baseHealth", "Value": 90 }] },
					{ "CampaignLevel": 10, "Stats": [{ "Name": "baseHealth", "Value": 140 }] }] },
				{ "Units": ["Ninja", "Brute"] }],
			"EnemyDropSet": [
				{ "Units": ["Thug", "Brute"], "Reward": {
					"$type": "ResourceContent", "Resource": { "$type": "Cash", "Amount": 5 } } },
				{ "Units": ["Sniper"] },
				{ "Units": ["Brute"] }]
		})");
	}

	int CashOf(const char* enemy) const
	{
		// The local pointer keeps the drop alive while its amount is read, since a drop may be
		// made just for this call. The cast throws std::bad_cast for content of another kind.
		std::shared_ptr<const IContent> drop = Configuration.GetEnemyDrop(UnitId(enemy));
		return dynamic_cast<const ResourceContent&>(*drop).Resource->Amount.Value();
	}

	const UnitId Thug{"Thug"};
	EnemyConfiguration Configuration{*this};
};

} // namespace

TEST_F(Enemies, StatsHoldUntilTheNextEntry)
{
	// The entry with the highest level not above the asked one counts: level 9 still gets the 90
	// of level 5, and level 30 the 140 of level 10.
	for (auto [level, health] : {std::pair(1, 60), {4, 60}, {5, 90}, {9, 90}, {10, 140}, {30, 140}})
		EXPECT_EQ(Configuration.GetStats(Thug, level)[0].Value, health) << "level " << level;
	EXPECT_THAT([&] { Configuration.GetStats(Thug, 0); },
		ThrowsMessage<ConfigurationException>("Can't find EnemyLevelStatsConfig for campaign level 0"));
}

TEST_F(Enemies, StandInOneGroup)
{
	EXPECT_THAT([&] { Configuration.GetStats(UnitId("Clown"), 1); },
		ThrowsMessage<ConfigurationException>("Can't find EnemyStatsConfig for enemy with id Clown"));
	// Being in two groups is a different error from being in none: no group is picked for Brute.
	EXPECT_THROW(Configuration.GetStats(UnitId("Brute"), 1), InvalidOperationException);
	EXPECT_THROW(Configuration.GetEnemyDrop(UnitId("Brute")), InvalidOperationException);
	EXPECT_THROW(Configuration.GetStats(UnitId(""), 1), ArgumentException);
	EXPECT_THROW(Configuration.GetEnemyDrop(UnitId()), ArgumentNullException);
	// The list follows the stats groups and keeps duplicates. Sniper, known only to the drops, is
	// not in it.
	EXPECT_THAT(Configuration.GetAllEnemies(),
		ElementsAre(Thug, UnitId("Brute"), UnitId("Ninja"), UnitId("Brute")));
}

TEST_F(Enemies, DropNoCashUnlessSomethingElseIsSaid)
{
	EXPECT_EQ(CashOf("Thug"), 5);
	// Sniper has a group without a reward and Ninja has no drop group at all; both come out as
	// zero cash.
	EXPECT_EQ(CashOf("Sniper"), 0);
	EXPECT_EQ(CashOf("Ninja"), 0);
	// A missing drop is made anew for each call, whereas a configured one is the same object every
	// time.
	EXPECT_NE(Configuration.GetEnemyDrop(UnitId("Ninja")), Configuration.GetEnemyDrop(UnitId("Ninja")));
	EXPECT_EQ(Configuration.GetEnemyDrop(Thug), Configuration.GetEnemyDrop(Thug));
}
