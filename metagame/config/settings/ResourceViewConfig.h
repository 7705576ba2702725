#pragma once

#include "base/ids/SpriteAssetId.h"
#include "metagame/resources/IResource.h"

namespace rooftop {

// The picture that stands for a resource.
struct ResourceViewConfig
{
	Owned<IResource> Resource;
	rooftop::SpriteAssetId SpriteAssetId;

	DESCRIBED(ResourceViewConfig)
};

} // namespace rooftop
