#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct CommunityState
{
	bool IsFacebookLinkVisited = false;
	bool IsInstagramLinkVisited = false;
	int TotalShowCount = 0; // of the offer to visit them

	DESCRIBED(CommunityState)
};

} // namespace rooftop
