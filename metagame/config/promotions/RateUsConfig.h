#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Players are asked to rate the game after the campaign missions of these levels.
struct RateUsConfig
{
	bool ShowOncePerSession = false; // else once a day
	bool DoNotBlockAds = false;      // nothing acts on it
	List<int> Levels = Empty;

	DESCRIBED(RateUsConfig)
};

} // namespace rooftop
