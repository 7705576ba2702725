/*
 * Tells what is configured for the districts, hiding where the records are kept.
 */
#pragma once

#include "base/ids/DistrictId.h"

#include <vector>

namespace rooftop {

struct IDistrictInfo;

class IDistrictConfiguration
{
public:
	virtual ~IDistrictConfiguration() = default;

	virtual int GetCampaignLevelRequiredForUnlock(DistrictId districtId) const = 0;
	// A reference can't say "none", so the district has to exist.
	virtual const IDistrictInfo& GetDistrictInfo(DistrictId districtId) const = 0;
	virtual std::vector<DistrictId> GetAllDistrictIds() const = 0;
};

} // namespace rooftop
