/*
 * Makes a counter for one district out of its saved record. The district's own track decides the
 * reward and the counters to choose from, and the district id goes along to the helper, so that
 * the counter can turn down metrics from elsewhere.
 */
#include "metagame/rules/progress/DistrictProgressionCounterFactory.h"

#include "base/AssertUtils.h"
#include "metagame/config/progress/DistrictProgressionConfig.h"
#include "metagame/config/progress/IDistrictProgressionConfigProvider.h"
#include "metagame/config/progress/IDistrictProgressionConfiguration.h"
#include "metagame/rules/progress/IProgressionCounter.h"
#include "metagame/rules/progress/ProgressionCounterFactoryHelper.h"
#include "metagame/state/ProgressionCounterState.h"

namespace rooftop {

std::unique_ptr<IProgressionCounter> DistrictProgressionCounterFactory::Create(
	std::shared_ptr<ProgressionCounterState> progressionCounterState, DistrictId districtId)
{
	AssertUtils::NotNull(progressionCounterState, "progressionCounterState");
	const ProgressionConfig& track = _configs.Get(districtId);
	// Needs the record's id, so it comes before the record is moved into the helper.
	int experienceReward = _configuration.GetCounterExperienceReward(progressionCounterState->Id, track);
	return ProgressionCounterFactoryHelper::Create(std::move(progressionCounterState),
		_configuration.GetAllCounters(track), experienceReward, districtId);
}

} // namespace rooftop
