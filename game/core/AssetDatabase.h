/*
 * Declares a database whose index is filled on construction and doesn't change afterwards.
 * GetAsset is protected because callers come through GetScriptableObject, which casts the untyped
 * result.
 */
#pragma once

#include "game/core/IAssetDatabase.h"

#include <unordered_map>
#include <unordered_set>

namespace rooftop {

struct AssetSet;

class AssetDatabase final : public IAssetDatabase
{
public:
	explicit AssetDatabase(std::shared_ptr<const AssetSet> assets);

	std::shared_ptr<const VideoClip> GetVideoClip(VideoClipAssetId assetId) const override;
	SpriteAssetId GetSprite(SpriteAssetId assetId) const override;
	bool HasSprite(SpriteAssetId assetId) const override;
	std::shared_ptr<const SceneObject> GetGameObject(GameObjectAssetId assetId) const override;

protected:
	std::shared_ptr<const void> GetAsset(ScriptableObjectAssetId assetId,
		const Description& type) const override;

private:
	// Ids alone, since a sprite's id is also the answer to a lookup.
	std::unordered_set<SpriteAssetId> _sprites;
	std::unordered_map<VideoClipAssetId, std::shared_ptr<const VideoClip>> _videos;
};

} // namespace rooftop
