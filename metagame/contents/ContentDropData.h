#pragma once

#include "metagame/contents/IContent.h"

namespace rooftop {

// One entry of a content pack, from which contents are drawn by weight.
struct ContentDropData
{
	int Weight = 0;
	Owned<IContent> Content;
	Owned<IContent> AlternateContent; // what an offer gives in its place to whoever has it already

	DESCRIBED(ContentDropData)
};

} // namespace rooftop
