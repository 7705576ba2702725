#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "base/ids/ScriptableObjectAssetId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/ids/VideoClipAssetId.h"
#include "base/records/Describe.h"

namespace rooftop {

class SceneObject;
struct VideoClip;

// What the ids of the configuration stand for. An id that nothing has is a ConfigurationException.
class IAssetDatabase
{
public:
	virtual ~IAssetDatabase() = default;

	virtual std::shared_ptr<const VideoClip> GetVideoClip(VideoClipAssetId assetId) const = 0;

	// Views take pictures by their id, so this only makes sure that there is one.
	virtual SpriteAssetId GetSprite(SpriteAssetId assetId) const = 0;
	virtual bool HasSprite(SpriteAssetId assetId) const = 0;

	virtual std::shared_ptr<const SceneObject> GetGameObject(GameObjectAssetId assetId) const = 0;

	template<class T>
	std::shared_ptr<const T> GetScriptableObject(ScriptableObjectAssetId assetId) const
	{
		return std::static_pointer_cast<const T>(GetAsset(assetId, *DescriptionOf<T>()));
	}

protected:
	virtual std::shared_ptr<const void> GetAsset(ScriptableObjectAssetId assetId,
		const Description& type) const = 0;
};

} // namespace rooftop
