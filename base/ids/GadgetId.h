/*
 * Defines gadget ids and their conversion into sprite asset ids.
 */
#pragma once

#include "base/ids/SpriteAssetId.h"

namespace rooftop {

// A gadget.
struct GadgetId : Id<GadgetId>
{
	using Id::Id;
};

// Needs the complete `GadgetId`, to pass it on as an `AnyId`.
inline SpriteAssetId::SpriteAssetId(const GadgetId& gadget) : Id(gadget) {}

} // namespace rooftop
