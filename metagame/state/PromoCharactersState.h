#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct PromoCharactersState
{
	Map<int, CharacterId> ShowLog = Empty; // by campaign level

	DESCRIBED(PromoCharactersState)
};

} // namespace rooftop
