#include "base/ids/ScriptableObjectAssetId.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "game/core/AssetSet.h"
#include "game/core/ConfigData.h"
#include "game/units/Skin.h"
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"

namespace rooftop {

namespace {

// The configuration fits together, and its texts exist.
void CheckConfig(const Assets& assets, const AssetLibrary& loaded, ContentReader& reader)
{
	ConfigCheck check(reader);
	if (auto texts = loaded.Languages.find("English"); texts != loaded.Languages.end())
		for (const auto& [term, _] : *texts->second)
			check.Define(term);
	if (auto media = assets.Find<AssetSet>("AssetSet"))
	{
		for (const SpriteAssetId& sprite : media->Sprites)
			check.Define(sprite);
		for (const VideoClipAsset& video : media->Videos)
			check.Define(video.Id);
	}
	for (const Asset& asset : loaded.Assets)
		if (asset.Kind == &RecordOf<Skin>::Info)
			check.Define(ScriptableObjectAssetId(asset.Name));
	if (auto config = assets.Find<GameConfig>("config"))
		CheckGameConfig(*config, check);
}

// Whoever asks for a configuration by its type would find none.
void CheckConfigData(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	const Asset* asset = loaded.Find(RecordOf<ConfigData>::Info, "ConfigData");
	if (!asset)
		return;
	const auto* configs = static_cast<const char*>(asset->Record.get());
	for (const Member& member : asset->Kind->Record->Members)
		if (!member.Type->Asset->Get(configs + member.Offset))
			reader.AddError(*asset->Kind, configs, Format("{0} isn't authored.", member.Name));
}

const ContentCheck config(&CheckConfig);
const ContentCheck configData(&CheckConfigData);

} // namespace

} // namespace rooftop
