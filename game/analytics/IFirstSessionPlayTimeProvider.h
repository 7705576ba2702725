#pragma once

#include "base/events/Event.h"
#include "base/time/Duration.h"

namespace rooftop {

// Whether the player stayed for a while when the game was started for the first time.
class IFirstSessionPlayTimeProvider
{
public:
	virtual ~IFirstSessionPlayTimeProvider() = default;

	Event<> DesiredIntervalTracked; // told when the player has stayed so long

	virtual Duration Get() const = 0; // the interval that was reached; 0 until then
	virtual int DesiredIntervalSeconds() const = 0;
};

class IFirstSessionPlayTimeTrackerCheat
{
public:
	virtual ~IFirstSessionPlayTimeTrackerCheat() = default;

	// Begins to wait anew, in any run.
	virtual void SetFirstSessionPlayTime(int seconds) = 0;
};

} // namespace rooftop
