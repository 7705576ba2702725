#pragma once

namespace rooftop {

// Adds to the saved game, at every start, what was configured since: districts, their tracks, the tracks'
// counters.
class IDistrictService
{
public:
	virtual ~IDistrictService() = default;

	virtual void RefreshDistricts() = 0;
	virtual void RefreshProgressions() = 0;
	virtual void RefreshProgressionCounters() = 0;
};

} // namespace rooftop
