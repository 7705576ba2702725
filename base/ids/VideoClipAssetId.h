#pragma once

#include "base/Id.h"

namespace rooftop {

// A video clip in the asset database.
struct VideoClipAssetId : Id<VideoClipAssetId>
{
	using Id::Id;
};

} // namespace rooftop
