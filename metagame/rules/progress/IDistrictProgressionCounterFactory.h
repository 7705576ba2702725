#pragma once

#include "base/ids/DistrictId.h"

#include <memory>

namespace rooftop {

class IProgressionCounter;
struct ProgressionCounterState;

class IDistrictProgressionCounterFactory
{
public:
	virtual ~IDistrictProgressionCounterFactory() = default;

	// The counter counts only what happens in this district.
	virtual std::unique_ptr<IProgressionCounter> Create(
		std::shared_ptr<ProgressionCounterState> progressionCounterState, DistrictId districtId) = 0;
};

} // namespace rooftop
