#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// An action button that players don't have from the start.
struct ButtonVisibilityConfig
{
	int CampaignLevelRequired = 0;
	Text ButtonFamily; // the family of skills that it uses, or "HeroSense"

	DESCRIBED(ButtonVisibilityConfig)
};

} // namespace rooftop
