#pragma once

#include "engine/scene/LayerMask.h"

#include <source_location>

namespace rooftop {

// Whom a search meets. Without layers these are all but "Ignore Raycast".
struct SearchFilter
{
	using Place = std::source_location;

	LayerMask Layers;
	bool HitsTriggers = true;
	Place Caller; // for the error if it searches at a place that is not a number

	SearchFilter(Place caller = Place::current());
	SearchFilter(LayerMask layers, bool hitsTriggers = true, Place caller = Place::current())
		: Layers(layers), HitsTriggers(hitsTriggers), Caller(caller) {}
};

} // namespace rooftop
