#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The occasions on which an offer may be shown.
enum class OfferShowReason
{
	Startup = 0,
	MissionComplete = 1,
	AfterInterstitial = 3,
	ArenaComplete = 4,
	AnyActivityComplete = 5,
	Cheats = 100,
};
ENUM(OfferShowReason, Startup, MissionComplete, AfterInterstitial, ArenaComplete, AnyActivityComplete,
	Cheats)

} // namespace rooftop
