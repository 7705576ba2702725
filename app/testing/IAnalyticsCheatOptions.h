#pragma once

namespace rooftop {

class IAnalyticsCheatOptions
{
public:
	virtual ~IAnalyticsCheatOptions() = default;

	virtual bool LogAnalyticsEvents() const = 0; // also to the game's own log
};

} // namespace rooftop
