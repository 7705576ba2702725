#pragma once

#include "base/ids/DailyRewardSequenceId.h"

#include <vector>

namespace rooftop {

struct DailyRewardCheatConfig;
struct DailyRewardSequenceConfig;

class IDailyRewardSequenceConfiguration
{
public:
	virtual ~IDailyRewardSequenceConfiguration() = default;

	virtual const DailyRewardSequenceConfig& Get(DailyRewardSequenceId dailyRewardSequenceId) const = 0;
	virtual std::vector<DailyRewardSequenceId> GetAllDailyRewardIds() const = 0;

	// What is changed in the answer holds for the rest of the run.
	virtual DailyRewardCheatConfig& GetCheatConfig() = 0;
};

} // namespace rooftop
