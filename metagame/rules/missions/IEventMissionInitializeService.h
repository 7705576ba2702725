#pragma once

namespace rooftop {

class IEventMissionInitializeService
{
public:
	virtual ~IEventMissionInitializeService() = default;

	// Adds to the saved game, at every start, the events that were configured since.
	virtual void RefreshEventMissions() = 0;
};

} // namespace rooftop
