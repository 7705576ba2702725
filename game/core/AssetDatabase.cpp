/*
 * Finds assets by their ids. Sprites and videos are indexed once, from the set given to the
 * constructor, while scene objects and scriptable objects are asked of the engine's Assets at each
 * call. Lookups first assert that the id isn't empty, and then throw a ConfigurationException if
 * nothing has it; only HasSprite answers with false instead.
 */
#include "game/core/AssetDatabase.h"

#include "base/AssertUtils.h"
#include "engine/assets/Assets.h"
#include "engine/canvas/VideoClip.h"
#include "engine/scene/SceneObject.h"
#include "game/core/AssetSet.h"
#include "metagame/config/ConfigCheck.h"

namespace rooftop {

DESCRIBE(VideoClipAsset, Id, Video)
DESCRIBE(AssetSet, Sprites, Videos)

void AssetSet::DefineIn(ConfigCheck& check) const
{
	for (const SpriteAssetId& sprite : Sprites)
		check.Define(sprite);
	for (const VideoClipAsset& video : Videos)
		check.Define(video.Id);
}

namespace {

// Marked noreturn so that GetAsset may end with this call and return nothing.
[[noreturn]] void ThrowMissing(std::string_view kind, const AnyId& id)
{
	throw ConfigurationException(Format("Can't find {0} with id {1}", kind, id.View()));
}

// Takes the flag that emplace and insert give back, which is false if the id was there already.
// Without this check the first entry would win silently.
void RefuseDuplicate(bool isNew, const AnyId& id)
{
	if (!isNew)
		throw DuplicateKeyException(Format("The asset \"{0}\" is there twice.", id.View()));
}

} // namespace

// The set itself isn't kept. Its clips are shared, so they live on in _videos when the set is
// gone.
AssetDatabase::AssetDatabase(std::shared_ptr<const AssetSet> assets)
{
	for (const VideoClipAsset& video : assets->Videos)
		RefuseDuplicate(_videos.emplace(video.Id, video.Video).second, video.Id);
	for (SpriteAssetId sprite : assets->Sprites)
		RefuseDuplicate(_sprites.insert(sprite).second, sprite);
}

std::shared_ptr<const VideoClip> AssetDatabase::GetVideoClip(VideoClipAssetId assetId) const
{
	AssertUtils::NotEmpty(assetId, "assetId");
	auto found = _videos.find(assetId);
	if (found == _videos.end())
		ThrowMissing("VideoClipAsset", assetId);
	return found->second;
}

SpriteAssetId AssetDatabase::GetSprite(SpriteAssetId assetId) const
{
	if (!HasSprite(assetId))
		ThrowMissing("SpriteAsset", assetId);
	return assetId;
}

bool AssetDatabase::HasSprite(SpriteAssetId assetId) const
{
	AssertUtils::NotEmpty(assetId, "assetId");
	return _sprites.contains(assetId);
}

std::shared_ptr<const SceneObject> AssetDatabase::GetGameObject(GameObjectAssetId assetId) const
{
	AssertUtils::NotEmpty(assetId, "assetId");
	auto found = Assets::Current().Find<SceneObject>(assetId.View());
	if (!found)
		ThrowMissing("GameObjectAsset", assetId);
	return found;
}

std::shared_ptr<const void> AssetDatabase::GetAsset(ScriptableObjectAssetId assetId,
	const Description& type) const
{
	AssertUtils::NotEmpty(assetId, "assetId");
	const Assets& assets = Assets::Current();
	if (auto found = assets.Find(type, assetId.View()))
		return found;
	// Tells an id of another type from one that doesn't exist, so that the message names the real
	// mistake.
	if (assets.Has(assetId.View()))
		throw ConfigurationException(
			Format("{0} with id {1} is not of type {2}", "ScriptableObjectAsset", assetId, type.Name));
	ThrowMissing("ScriptableObjectAsset", assetId);
}

} // namespace rooftop
