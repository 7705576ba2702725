#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// An item that a mission puts on the hero.
struct EquipmentId : Id<EquipmentId>
{
	using Id::Id;
};

} // namespace rooftop
