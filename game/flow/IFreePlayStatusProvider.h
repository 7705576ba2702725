#pragma once

#include "base/events/Property.h"
#include "base/time/DateTime.h"

namespace rooftop {

// Whether the player roams the city as he likes: nothing important goes on, and an ad or a notice may come.
class IFreePlayStatusProvider
{
public:
	virtual ~IFreePlayStatusProvider() = default;

	virtual const Property<bool>& IsFreePlay() const = 0; // changes once a frame at most
	virtual DateTime LastFreePlayEnter() const = 0;       // UTC; while the change is told, still the time before
};

} // namespace rooftop
