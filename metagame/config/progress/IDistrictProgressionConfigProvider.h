#pragma once

#include "base/ids/DistrictId.h"

namespace rooftop {

struct DistrictProgressionConfig;

class IDistrictProgressionConfigProvider
{
public:
	virtual ~IDistrictProgressionConfigProvider() = default;

	virtual const DistrictProgressionConfig& Get(DistrictId districtId) const = 0;
};

} // namespace rooftop
