#pragma once

#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// The right to play offline.
struct PlayOfflineContent final : IUniqueContent
{
	DESCRIBED(PlayOfflineContent)
};

} // namespace rooftop
