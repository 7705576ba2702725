/*
 * Writes two battle pass tracks, a reward for one counter and three slider values, and checks what
 * the configuration works out of them. Levels and their experience belong to a track, so those
 * calls take a track or its id, while counters and slider values are shared by all tracks. Unknown
 * levels, ids and counters must throw, and the tests fix which exception it is.
 */
#include "base/Errors.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/config/battlepass/BattlePassSequenceConfiguration.h"
#include "metagame/config/battlepass/BattlePassSequenceSetConfig.h"
#include "metagame/config/progress/IProgressionCounterConfig.h"
#include "metagame/info/ProgressionLevelInfo.h"
#include "tests/metagame/config/GivenConfig.h"

using namespace rooftop;
using testing::ElementsAre;
using testing::ThrowsMessage;

namespace {

struct BattlePasses : testing::Test, GivenConfig
{
	BattlePasses()
	{
		Write(Config.BattlePassSequenceSetConfig, R"({
			"Items": [
				{ "BattlePassSequenceId": "Premium", "BattlePassSet": [{ "Level": 1, "ExperienceRequired": 70 }] },
				{ "BattlePassSequenceId": "Free", "BattlePassSet": [
					{ "Level": 1, "ExperienceRequired": 50 },
					{ "Level": 2, "ExperienceRequired": 150 }] }],
			"CounterExperienceRewards": [{ "ProgressionCounterId": "Kills", "ExperienceReward": 3 }],
			"SliderValues": [0.1, 0.4, 0.9]
		})");
		// The reward above names its counter by id; the counter itself is found here, so
		// GetAllCounters needs both.
		Write(Config.ProgressionCounterSet,
			R"({ "Items": [{ "$type": "KillEnemyProgressionCounterConfig", "Id": "Kills" }] })");
	}

	BattlePassSequenceConfiguration Configuration{*this};
};

} // namespace

TEST_F(BattlePasses, HaveTracksWithLevelsOfTheirOwn)
{
	const BattlePassSequenceConfig& free = Configuration.Get(BattlePassSequenceId::Free);
	// Level 1 begins at 50 and level 2 at 150, so 149 is level 1 with 99 of 100 gained. At 150 the
	// last level is reached and nothing remains to gain.
	EXPECT_EQ(Configuration.GetLevelInfo(149, free), (ProgressionLevelInfo{1, 99, 100, false}));
	EXPECT_EQ(Configuration.GetLevelInfo(150, free), (ProgressionLevelInfo{2, 0, 0, true}));
	EXPECT_EQ(Configuration.GetExperienceRequired(1, free), 50);
	// The most experience of a track is what its last level requires.
	EXPECT_EQ(Configuration.GetMaxExperience(BattlePassSequenceId::Premium), 70);
	// The ids keep the order of the settings, where Premium stands before Free.
	EXPECT_THAT(Configuration.GetAllSequenceIds(),
		ElementsAre(BattlePassSequenceId::Premium, BattlePassSequenceId::Free));

	EXPECT_THAT([&] { Configuration.GetExperienceRequired(3, free); },
		ThrowsMessage<ConfigurationException>("Can't find BattlePassConfig with level 3"));
	EXPECT_THAT([&] { Configuration.GetMaxExperience(BattlePassSequenceId("Gold")); },
		ThrowsMessage<ConfigurationException>("Can't find BattlePassSequenceConfig for BattlePassSequenceId Gold"));
	EXPECT_THROW(Configuration.Get(BattlePassSequenceId("")), ArgumentException);
}

TEST_F(BattlePasses, ShareTheirCounters)
{
	const ProgressionCounterId kills("Kills");
	EXPECT_THAT(Configuration.GetAllCounters(), ElementsAre(Config.ProgressionCounterSet->Items[0].Get()));
	EXPECT_EQ(Configuration.GetCounterExperienceReward(kills), 3);
	const ProgressionCounterId races("Races");
	// A counter without a reward and an id that was never set are different mistakes, with
	// different exceptions.
	EXPECT_THROW(Configuration.GetCounterExperienceReward(races), InvalidOperationException);
	EXPECT_THROW(Configuration.GetCounterExperienceReward(ProgressionCounterId()), ArgumentNullException);
}

TEST_F(BattlePasses, KnowWhereTheBarEnds)
{
	// Level 0 is the start of the bar and needs no entry. Level 1 takes the first of the three
	// values and level 3 the last, so 4 is already outside.
	for (auto [level, value] : {std::pair(0, 0.f), {1, 0.1f}, {3, 0.9f}})
		EXPECT_EQ(Configuration.GetSliderValue(level), value);
	for (int level : {4, -1})
		EXPECT_THROW(Configuration.GetSliderValue(level), ArgumentOutOfRangeException);
}
