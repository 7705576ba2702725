#pragma once

#include "base/ids/DistrictId.h"

#include <vector>

namespace rooftop {

class District;

class IDistrictProvider
{
public:
	virtual ~IDistrictProvider() = default;

	virtual std::vector<District> GetAllDistricts() const = 0; // the first one is the default district
	virtual District GetDistrict(DistrictId districtId) const = 0;
};

} // namespace rooftop
