#pragma once

#include "metagame/contents/IUniqueContent.h"

namespace rooftop {

// The premium battle pass.
struct BattlePassContent final : IUniqueContent
{
	DESCRIBED(BattlePassContent)
};

} // namespace rooftop
