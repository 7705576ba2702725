/*
 * Makes a counter for a battle pass out of its saved record. The configuration supplies the reward
 * and the list of counters, and the shared helper picks the right kind.
 */
#include "metagame/rules/progress/BattlePassCounterFactory.h"

#include "base/AssertUtils.h"
#include "metagame/config/battlepass/IBattlePassSequenceConfiguration.h"
#include "metagame/rules/progress/IProgressionCounter.h"
#include "metagame/rules/progress/ProgressionCounterFactoryHelper.h"
#include "metagame/state/ProgressionCounterState.h"

namespace rooftop {

std::unique_ptr<IProgressionCounter> BattlePassCounterFactory::Create(
	std::shared_ptr<ProgressionCounterState> progressionCounterState)
{
	AssertUtils::NotNull(progressionCounterState, "progressionCounterState");
	// Read in a statement of its own, because the call below moves the record away and its
	// arguments have no fixed order.
	int experienceReward = _configuration.GetCounterExperienceReward(progressionCounterState->Id);
	return ProgressionCounterFactoryHelper::Create(std::move(progressionCounterState),
		_configuration.GetAllCounters(), experienceReward);
}

} // namespace rooftop
