#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Ads on a hero's preview bring the hero nearer.
struct SkillScreenAdsConfig
{
	int CooldownMinutes = 5;

	DESCRIBED(SkillScreenAdsConfig)
};

} // namespace rooftop
