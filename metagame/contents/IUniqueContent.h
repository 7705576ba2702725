#pragma once

#include "metagame/contents/IContent.h"

namespace rooftop {

// What the player either owns or doesn't; whoever owns it already may be given something else instead.
struct IUniqueContent : IContent
{
	DESCRIBED(IUniqueContent)
};

} // namespace rooftop
