#pragma once

#include "base/records/Describe.h"

namespace rooftop {

enum class AdType
{
	Interstitial = 0,
	Rewarded = 1,
	MREC = 2, // a rectangle within a popup
};
ENUM(AdType, Interstitial, Rewarded, MREC)

} // namespace rooftop
