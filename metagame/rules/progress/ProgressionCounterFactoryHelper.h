#pragma once

#include "base/ids/DistrictId.h"

#include <memory>
#include <optional>
#include <vector>

namespace rooftop {

class IProgressionCounter;
struct IProgressionCounterConfig;
struct ProgressionCounterState;

class ProgressionCounterFactoryHelper
{
public:
	// A counter of the kind that is configured for the record's id. With a district it counts only what happens
	// there.
	static std::unique_ptr<IProgressionCounter> Create(std::shared_ptr<ProgressionCounterState> state,
		const std::vector<const IProgressionCounterConfig*>& configs, int experienceReward,
		std::optional<DistrictId> districtId = {});
};

} // namespace rooftop
