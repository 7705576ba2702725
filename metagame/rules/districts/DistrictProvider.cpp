/*
 * Pairs the saved district records with their configuration and the campaign level, making new
 * District objects on each call.
 */
#include "metagame/rules/districts/DistrictProvider.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "metagame/config/world/IDistrictConfiguration.h"
#include "metagame/rules/districts/District.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/DistrictSetState.h"
#include "metagame/state/GameState.h"

#include <algorithm>

namespace rooftop {

std::vector<District> DistrictProvider::GetAllDistricts() const
{
	// Saved districts that are no longer configured are left out. The order is that of the save,
	// so the first result is the first saved district that is still configured.
	const std::vector<DistrictId> configured = _configuration.GetAllDistrictIds();
	std::vector<District> districts;
	for (const Owned<DistrictState>& district : _storage.Get().DistrictSet->Districts)
		if (std::ranges::count(configured, district->DistrictId) > 0)
			districts.emplace_back(district.Share(), _configuration, _campaign);
	return districts;
}

// Finds a district by its saved record alone, without the configured check above, and throws if
// there is none.
District DistrictProvider::GetDistrict(DistrictId districtId) const
{
	AssertUtils::NotEmpty(districtId, "districtId");
	for (const Owned<DistrictState>& district : _storage.Get().DistrictSet->Districts)
		if (district->DistrictId == districtId)
			return District(district.Share(), _configuration, _campaign);
	throw InvalidOperationException(Format("Can't get district with id {0}", districtId));
}

} // namespace rooftop
