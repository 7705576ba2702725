/*
 * Checks the battle pass: its tracks, their levels, the slider values, the rewards for counters
 * and the view. The tracks are checked one by one, but all are held against the same list of
 * SliderValues.
 */
#include "metagame/config/GameConfig.h"
#include "metagame/config/battlepass/BattlePassSequenceConfig.h"
#include "metagame/config/battlepass/BattlePassSequenceSetConfig.h"
#include "metagame/config/progress/LevelsCheck.h"

namespace rooftop {

void CheckBattlePass(const GameConfig& config, ConfigCheck& check)
{
	check.Part(config.BattlePassSequenceSetConfig, [&](const BattlePassSequenceSetConfig& pass) {
		check.Define(pass.Items, &BattlePassSequenceConfig::BattlePassSequenceId);
		for (BattlePassSequenceId id : {BattlePassSequenceId::Free, BattlePassSequenceId::Premium})
			check.Require(FindFirst(pass.Items, &BattlePassSequenceConfig::BattlePassSequenceId, id), pass.Items,
				Format("There is no track {0}.", id));
		for (const BattlePassSequenceConfig& track : Records(pass.Items))
		{
			CheckLevels(track.BattlePassSet, check);
			// GetSliderValue takes a level without a track, so one list must fit them all. With 30
			// values, a track of 29 levels fails.
			check.Require(track.BattlePassSet.Count() == pass.SliderValues.Count(), track.BattlePassSet,
				"All tracks need as many levels as there are SliderValues.");
		}
		check.Unique(pass.CounterExperienceRewards, &ProgressionCounterExperienceRewardConfig::ProgressionCounterId,
			ConfigCheck::Another::Ignored);
		check.Part(pass.ViewConfig);
	});
}

} // namespace rooftop
