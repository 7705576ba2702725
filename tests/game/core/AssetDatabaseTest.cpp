/*
 * Looks up assets of different kinds by their ids in a database built from the default asset set,
 * and checks how it answers when it can't deliver.
 */
#include "engine/Engine.h"
#include "engine/assets/Assets.h"
#include "engine/canvas/VideoClip.h"
#include "game/combat/ImpactEffectsSettings.h"
#include "game/core/AssetDatabase.h"
#include "game/core/AssetSet.h"
#include "studio/online/ServiceData.h"
#include "tests/ErrorOf.h"

using namespace rooftop;

TEST(AssetDatabase, KnowsWhatTheDefaultContentNames)
{
	Engine engine;
	const AssetDatabase assets(Assets::Current().Get<AssetSet>("AssetSet"));
	EXPECT_EQ(assets.GetSprite(SpriteAssetId("Icon_Cash")), SpriteAssetId("Icon_Cash"));
	EXPECT_EQ(assets.GetVideoClip(VideoClipAssetId("Video_KorvexCombo"))->Length, 6);
	EXPECT_TRUE(assets.GetGameObject(GameObjectAssetId("HitDust")));
	EXPECT_TRUE(assets.GetScriptableObject<ServiceData>(ScriptableObjectAssetId("ServiceData")));

	// Asking whether an unknown sprite exists is fine, but getting it is an error that names the
	// id.
	EXPECT_FALSE(assets.HasSprite(SpriteAssetId("Icon_Nothing")));
	EXPECT_EQ(ErrorOf([&] { assets.GetSprite(SpriteAssetId("Icon_Nothing")); }),
		"Can't find SpriteAsset with id Icon_Nothing");
	// The asset exists but is of another type, and the error says so and doesn't claim that it is
	// missing.
	EXPECT_EQ(ErrorOf([&] { assets.GetScriptableObject<ImpactEffectsSettings>(ScriptableObjectAssetId("ServiceData")); }),
		"ScriptableObjectAsset with id ServiceData is not of type ImpactEffectsSettings");
	// An empty id is a mistake of the caller, so even the mere question throws.
	EXPECT_THROW(assets.HasSprite(SpriteAssetId("")), ArgumentException);
}
