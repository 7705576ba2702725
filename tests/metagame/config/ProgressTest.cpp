/*
 * These tests pin down how district progression turns experience into levels, how its counters and
 * rewards are looked up, and which icon stands for an amount of cash. The Progressions fixture
 * writes one district as JSON into its own config and hands itself to a provider and to the
 * configuration built on it. Later steps edit that same config in place and ask again, so the
 * answers must come from the current data and not from a copy made at construction. Broken data
 * must end in an exception, whose type tells a missing entry from an ambiguous one or a bad
 * argument.
 */
#include "base/Errors.h"
#include "metagame/config/progress/CashIconConfig.h"
#include "metagame/config/progress/CashIconConfiguration.h"
#include "metagame/config/progress/DistrictProgressionConfig.h"
#include "metagame/config/progress/DistrictProgressionConfigProvider.h"
#include "metagame/config/progress/DistrictProgressionConfiguration.h"
#include "metagame/config/progress/IProgressionCounterConfig.h"
#include "metagame/contents/ContentItem.h"
#include "metagame/info/ProgressionLevelInfo.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::ThrowsMessage;

namespace {

const ProgressionCounterId kills("Kills"), chests("Chests"), races("Races");

struct Progressions : testing::Test, GivenConfig
{
	// The members below are built before this body runs, so both configurations exist before there
	// is any data and may read it only when asked.
	Progressions()
	{
		// Twins is listed twice on purpose, for the lookup that must refuse an ambiguous id.
		Write(Config.ProgressionCounterSet, R"({ "Items": [
			{ "$type": "KillEnemyProgressionCounterConfig", "Id": "Kills" },
			{ "$type": "OpenLootBoxProgressionCounterConfig", "Id": "Chests" },
			{ "$type": "KillEnemyProgressionCounterConfig", "Id": "Twins" },
			{ "$type": "KillEnemyProgressionCounterConfig", "Id": "Twins" }] })");
		// Chests is rewarded twice, with 10 and then 99, to show which entry counts. Each
		// ExperienceRequired is a total from zero, not a step from the level before.
		Write(Config.DistrictProgressionSet, R"([
			{ "DistrictId": "Chinatown",
				"CounterExperienceRewards": [
					{ "ProgressionCounterId": "Chests", "ExperienceReward": 10 },
					{ "ProgressionCounterId": "Kills", "ExperienceReward": 1 },
					{ "ProgressionCounterId": "Chests", "ExperienceReward": 99 }],
				"Levels": [
					{ "Level": 1, "ExperienceRequired": 100 },
					{ "Level": 2, "ExperienceRequired": 250 },
					{ "Level": 3, "ExperienceRequired": 600 }],
				"UnitStandConfig": { "PrefabId": "Stand" },
				"ViewConfig": { "LockSpriteId": "Icon_Lock" } }])");
	}

	DistrictProgressionConfig& Chinatown() { return *Config.DistrictProgressionSet[0]; }

	// Districts has to stay above Configuration, which takes it in its initializer.
	DistrictProgressionConfigProvider Districts{*this};
	DistrictProgressionConfiguration Configuration{*this, Districts};
};

} // namespace

TEST_F(Progressions, KnowTheLevelOfEveryExperience)
{
	// The first pair fixes the element type, which lets the others be plain braces. For 300 the
	// level is 2, reached at 250, so 300 - 250 = 50 is gained out of 600 - 250 = 350. At the last
	// level both numbers are 0 and the flag is set, however much experience is left over.
	for (auto [experience, info] : {
		std::pair(0, ProgressionLevelInfo{0, 0, 100, false}),
		{99, {0, 99, 100, false}},
		{100, {1, 0, 150, false}},
		{300, {2, 50, 350, false}},
		{599, {2, 349, 350, false}},
		{600, {3, 0, 0, true}},
		{900, {3, 0, 0, true}}})
		EXPECT_EQ(Configuration.GetLevelInfo(experience, Chinatown()), info) << experience;
	EXPECT_EQ(Configuration.GetMaxExperience(Chinatown()), 600);
	EXPECT_EQ(Configuration.GetExperienceRequired(2, Chinatown()), 250);

	// This replaces the whole list. A lone level 4 shows that experience below the first entry
	// counts as level 0, whatever number that entry has.
	Write(Chinatown().Levels, R"([{ "Level": 4, "ExperienceRequired": 100 }])");
	EXPECT_EQ(Configuration.GetLevelInfo(40, Chinatown()), (ProgressionLevelInfo{0, 40, 100, false}));
	EXPECT_EQ(Configuration.GetLevelInfo(100, Chinatown()), (ProgressionLevelInfo{4, 0, 0, true}));
}

TEST_F(Progressions, RefuseGapsAndEmptyLevels)
{
	// The levels are now 1, 7 and 3. With 100 experience level 1 is reached, but the level 2 that
	// should follow it is gone.
	Chinatown().Levels[1]->Level = 7;
	EXPECT_THROW(Configuration.GetLevelInfo(100, Chinatown()), InvalidOperationException);
	EXPECT_THAT([&] { Configuration.GetExperienceRequired(2, Chinatown()); },
		ThrowsMessage<ConfigurationException>("Can't find ProgressionLevelConfig with level 2"));
	// Now two entries have level 1, and the lookup refuses to choose between them.
	Chinatown().Levels[1]->Level = 1;
	EXPECT_THROW(Configuration.GetExperienceRequired(1, Chinatown()), InvalidOperationException);
	Chinatown().Levels.Clear();
	EXPECT_THROW(Configuration.GetLevelInfo(100, Chinatown()), InvalidOperationException);
	EXPECT_THROW(Configuration.GetMaxExperience(Chinatown()), InvalidOperationException);
}

TEST_F(Progressions, ListTheirCounters)
{
	// Kills is item 0 and Chests item 1. The counters come in the order of the rewards, with the
	// repeated Chests kept.
	const List<Owned<IProgressionCounterConfig>>& all = Config.ProgressionCounterSet->Items;
	EXPECT_THAT(Configuration.GetAllCounters(Chinatown()),
		ElementsAre(all[1].Get(), all[0].Get(), all[1].Get()));
	EXPECT_EQ(Configuration.GetCounterExperienceReward(chests, Chinatown()), 10);
	EXPECT_THROW(Configuration.GetCounterExperienceReward(races, Chinatown()), InvalidOperationException);
	EXPECT_THROW(Configuration.GetCounterExperienceReward(ProgressionCounterId(), Chinatown()),
		ArgumentNullException);

	// Races has no entry in the counter set, so the reward points at nothing.
	Chinatown().CounterExperienceRewards[1]->ProgressionCounterId = races;
	EXPECT_THAT([&] { Configuration.GetAllCounters(Chinatown()); },
		ThrowsMessage<ConfigurationException>("Can't find ProgressionCounterConfig with id Races"));
	// Twins does exist but matches two counters, hence the other exception type.
	Chinatown().CounterExperienceRewards[1]->ProgressionCounterId = ProgressionCounterId("Twins");
	EXPECT_THROW(Configuration.GetAllCounters(Chinatown()), InvalidOperationException);
}

TEST_F(Progressions, AreFoundByDistrict)
{
	// The addresses are compared because the provider must hand out the stored config itself.
	EXPECT_EQ(&Districts.Get(DistrictId::Chinatown), &Chinatown());
	EXPECT_EQ(Configuration.GetViewInfo(DistrictId::Chinatown).LockSpriteId, SpriteAssetId("Icon_Lock"));
	EXPECT_EQ(Configuration.GetUnitStandInfo(DistrictId::Chinatown).PrefabId, GameObjectAssetId("Stand"));
	EXPECT_THAT([&] { Configuration.GetViewInfo(DistrictId::Business); },
		ThrowsMessage<ConfigurationException>("Can't find DistrictProgressionConfig for district Business"));
	EXPECT_THROW(Configuration.GetUnitStandInfo(DistrictId("")), ArgumentException);
}

TEST(CashIcons, GrowWithTheAmount)
{
	GivenConfig given;
	CashIconConfiguration icons(given);
	EXPECT_THROW(icons.GetCashIcon(1), InvalidOperationException);
	given.Write(given.Config.CashIconSet, R"([
		{ "MinAmount": 50, "IconId": "Coin" },
		{ "MinAmount": 100, "IconId": "Bag" },
		{ "MinAmount": 500, "IconId": "Safe" }])");
	// The icon is that of the highest MinAmount reached: 99.5 is still short of 100 and stays with
	// Coin. Amounts below the lowest bound of 50 get Coin too.
	for (auto [amount, icon] : {std::pair(0.f, "Coin"), {99.5f, "Coin"}, {100, "Bag"}, {499, "Bag"},
		{500, "Safe"}, {1e6f, "Safe"}})
		EXPECT_EQ(icons.GetCashIcon(amount), SpriteAssetId(icon)) << amount;
}
