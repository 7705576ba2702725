#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A template of scene objects in the asset database: mission scenery, cutscenes, summons, previews.
struct GameObjectAssetId : Id<GameObjectAssetId>
{
	using Id::Id;
};

} // namespace rooftop
