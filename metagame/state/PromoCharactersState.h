#pragma once

#include "base/Describe.h"
#include "base/ids/CharacterId.h"

namespace rooftop {

struct PromoCharactersState
{
	Map<int, CharacterId> ShowLog = Empty; // by campaign level

	DESCRIBED(PromoCharactersState)
};

} // namespace rooftop
