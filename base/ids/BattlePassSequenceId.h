#pragma once

#include "base/Id.h"

namespace rooftop {

// A track of the battle pass.
struct BattlePassSequenceId : Id<BattlePassSequenceId>
{
	using Id::Id;

	static const BattlePassSequenceId Free, Premium;
};

inline const BattlePassSequenceId
	BattlePassSequenceId::Free("Free"),
	BattlePassSequenceId::Premium("Premium");

} // namespace rooftop
