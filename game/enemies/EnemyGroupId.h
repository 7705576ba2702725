#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// Enemies that were spawned together.
struct EnemyGroupId : Id<EnemyGroupId>
{
	using Id::Id;
};

} // namespace rooftop
