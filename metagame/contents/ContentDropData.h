#pragma once

#include "metagame/contents/IContent.h"

namespace rooftop {

// One entry of a content pack, from which contents are drawn by weight.
struct ContentDropData
{
	int Weight = 0;
	Owned<IContent> Content;

	DESCRIBED(ContentDropData)
};

} // namespace rooftop
