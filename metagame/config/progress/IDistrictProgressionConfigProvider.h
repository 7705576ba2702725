#pragma once

#include "base/ids/DistrictId.h"

namespace rooftop {

struct DistrictProgressionConfig;

// What is authored for a district's rewards.
class IDistrictProgressionConfigProvider
{
public:
	virtual ~IDistrictProgressionConfigProvider() = default;

	virtual const DistrictProgressionConfig& Get(DistrictId districtId) const = 0;
};

} // namespace rooftop
