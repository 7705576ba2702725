#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A video clip in the asset database.
struct VideoClipAssetId : Id<VideoClipAssetId>
{
	using Id::Id;
};

} // namespace rooftop
