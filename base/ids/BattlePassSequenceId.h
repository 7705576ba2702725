#pragma once

#include "base/ids/Id.h"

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
