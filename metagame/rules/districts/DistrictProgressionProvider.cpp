/*
 * Wraps the saved progression records in fresh DistrictProgression objects on each call. The
 * objects share the record they were made from, so two of them for one district work on the same
 * state.
 */
#include "metagame/rules/districts/DistrictProgressionProvider.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "metagame/config/world/IDistrictConfiguration.h"
#include "metagame/rules/districts/DistrictProgression.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/DistrictProgressionSetState.h"
#include "metagame/state/GameState.h"

#include <algorithm>

namespace rooftop {

std::vector<DistrictProgression> DistrictProgressionProvider::GetAllProgressions() const
{
	// Records of districts that are no longer configured are skipped but stay in the save. With A,
	// B and C saved and only A and C configured, the result is A and C, in saved order.
	const std::vector<DistrictId> configured = _districts.GetAllDistrictIds();
	std::vector<DistrictProgression> progressions;
	for (const Owned<DistrictProgressionState>& district : _storage.Get().DistrictProgressionSet->Districts)
		if (std::ranges::count(configured, district->DistrictId) > 0)
			progressions.push_back(Create(district.Share()));
	return progressions;
}

// Unlike GetAllProgressions, this doesn't check the configuration. It throws if the district has
// no saved record.
DistrictProgression DistrictProgressionProvider::GetProgression(DistrictId districtId) const
{
	AssertUtils::NotEmpty(districtId, "districtId");
	for (const Owned<DistrictProgressionState>& district : _storage.Get().DistrictProgressionSet->Districts)
		if (district->DistrictId == districtId)
			return Create(district.Share());
	throw InvalidOperationException(Format("Can't get district progression for district {0}", districtId));
}

DistrictProgression DistrictProgressionProvider::Create(std::shared_ptr<DistrictProgressionState> state) const
{
	return DistrictProgression(std::move(state), _progressions, _campaign, _counters, _districts, _configs, _signals,
		_cache);
}

} // namespace rooftop
