#pragma once

namespace rooftop {

class IEncountersCheatOptions
{
public:
	virtual ~IEncountersCheatOptions() = default;

	virtual bool ShowTimers() const = 0; // shows the time until the next encounter comes or goes
};

} // namespace rooftop
