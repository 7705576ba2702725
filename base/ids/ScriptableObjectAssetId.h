#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A configuration asset in the asset database, for instance a skin's.
struct ScriptableObjectAssetId : Id<ScriptableObjectAssetId>
{
	using Id::Id;
};

} // namespace rooftop
