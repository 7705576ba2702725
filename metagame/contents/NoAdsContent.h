#pragma once

#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// A game without ads.
struct NoAdsContent final : IUniqueContent
{
	DESCRIBED(NoAdsContent)
};

} // namespace rooftop
