#pragma once

#include "base/ids/Id.h"

namespace rooftop {

struct GadgetId;

// An image in the asset database.
struct SpriteAssetId : Id<SpriteAssetId>
{
	using Id::Id;
	explicit SpriteAssetId(const GadgetId& gadget); // its icon bears the gadget's name; see base/ids/GadgetId.h
};

} // namespace rooftop
