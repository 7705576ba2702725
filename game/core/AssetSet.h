#pragma once

#include "base/ids/SpriteAssetId.h"
#include "base/ids/VideoClipAssetId.h"
#include "base/records/Describe.h"

namespace rooftop {

class ConfigCheck;
struct VideoClip;

struct VideoClipAsset
{
	VideoClipAssetId Id;
	std::shared_ptr<const VideoClip> Video;

	DESCRIBED(VideoClipAsset)
};

// The resource "AssetSet": the pictures and films that the configuration may name. Templates and other assets have a
// file each.
struct AssetSet
{
	List<SpriteAssetId> Sprites;
	List<VideoClipAsset> Videos;

	void DefineIn(ConfigCheck& check) const;

	DESCRIBED(AssetSet)
};

} // namespace rooftop
