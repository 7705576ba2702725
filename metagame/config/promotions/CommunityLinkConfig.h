#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct ResourceContent;

// A reward for visiting the game's pages.
struct CommunityLinkConfig
{
	int ActivationLevel = 0;  // shown after the mission that reaches it; side missions count too
	int DailyLoginToShow = 0; // beyond that level shown at this login of a day
	int ShowLimit = 0;        // no more than this, ever
	Owned<ResourceContent> Reward;

	DESCRIBED(CommunityLinkConfig)
};

} // namespace rooftop
