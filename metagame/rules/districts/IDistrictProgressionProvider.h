#pragma once

#include "base/ids/DistrictId.h"

#include <vector>

namespace rooftop {

class DistrictProgression;

// How far the player is in a district.
class IDistrictProgressionProvider
{
public:
	virtual ~IDistrictProgressionProvider() = default;

	virtual std::vector<DistrictProgression> GetAllProgressions() const = 0;
	virtual DistrictProgression GetProgression(DistrictId districtId) const = 0;
};

} // namespace rooftop
