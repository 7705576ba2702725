#pragma once

#include "base/events/Property.h"

namespace rooftop {

// Whether the player roams the city as he likes: nothing important goes on, and an ad or a notice may come.
class IFreePlayStatusProvider
{
public:
	virtual ~IFreePlayStatusProvider() = default;

	virtual const Property<bool>& IsFreePlay() const = 0; // changes once a frame at most

	// In unscaled seconds, which stand still while the phone does something else. While the change is told, it is still the
	// time before.
	virtual double LastFreePlayEnter() const = 0;
};

} // namespace rooftop
