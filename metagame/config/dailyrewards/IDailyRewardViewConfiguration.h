#pragma once

namespace rooftop {

struct DailyRewardViewConfig;

class IDailyRewardViewConfiguration
{
public:
	virtual ~IDailyRewardViewConfiguration() = default;

	// The art of the current layout.
	virtual const DailyRewardViewConfig& Get() const = 0;
};

} // namespace rooftop
