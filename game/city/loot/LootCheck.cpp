#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/assets/Asset.h"
#include "engine/assets/ContentCheck.h"
#include "engine/scene/SceneTemplate.h"
#include "game/city/districts/DistrictAreas.h"
#include "game/city/loot/SceneLootBox.h"
#include "game/core/ConfigData.h"
#include "game/missions/CampaignMissions.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/heroes/HeroBoxConfig.h"
#include "metagame/config/world/LootBoxSetConfig.h"
#include "metagame/state/LootBoxProgressState.h"

#include <algorithm>
#include <set>
#include <tuple>

namespace rooftop {

namespace {

// Saved games know a box by its Id. If two had the same one, opening the first would remove the second.
struct KnownBoxes
{
	LootBoxProgressState Progress;
	std::set<std::tuple<std::string_view, const void*, int>> Ids; // by scene, and by the list in which such a box is saved
};

void CheckBoxes(const SceneObject& place, const ObjectTemplate& written, KnownBoxes& known, ContentReader& reader)
{
	const std::string_view scene = place.Find<LootBoxInitializer>()->SceneId.View();
	for (const ObjectTemplate& child : written.Children)
	{
		const SceneObject* object = place.FindChild(child.Name);
		const auto* box = object ? object->Find<SceneLootBox>() : nullptr;
		if (box && !known.Ids.emplace(scene, &box->OpenedIn(known.Progress), box->Id).second)
			reader.AddError(child, Format("Another box before it has the Id {0}. Each of a kind needs one of its own.", box->Id));
	}
}

// In each scene of the campaign a won fight may throw out the box of a hero. The player can open it only if the scene has a reward for
// it. Boxes of a kind that districts lock must also stand in a district.
void CheckHeroBoxes(const GameConfig& config, const CampaignMissionDatabase& campaign, const AssetLibrary& loaded,
	ContentReader& reader)
{
	if (!config.LootBoxConfig)
		return;
	const LootBoxSetConfig& boxes = *config.LootBoxConfig;
	const auto canOpen = [&](LootBoxType type, std::string_view scene) {
		const auto* rewards = FindFirst(boxes.LootBoxSceneRewardConfigSet, &LootBoxSceneRewardConfig::SceneId, SceneId(scene));
		if (!rewards || !FindFirst(rewards->Rewards, &LootBoxRewardConfig::LootBoxType, type))
			return false;
		const Asset* place = loaded.Find(RecordOf<SceneTemplate>::Info, scene);
		return !std::ranges::count(boxes.LootBoxTypesLockedByDistrictLocker, type)
			|| (place && !place->Object->FindAllInChildren<DistrictVolume>().empty());
	};
	std::set<std::string_view> scenes;
	for (const CampaignMissionChain& chain : Records(campaign.Chains))
		for (const SceneMissionSet& missions : chain.Levels)
			scenes.insert(missions.Scene.View());
	for (const HeroBoxConfig& hero : Records(config.HeroBoxSet))
		for (std::string_view scene : scenes)
			if (!canOpen(hero.LootBoxType, scene))
				reader.AddError(hero, Format("Nobody could open this in {0}. LootBoxConfig needs a reward for it there, and the "
											 "scene a DistrictVolume.", scene));
}

void CheckLoot(const Assets&, const AssetLibrary& loaded, ContentReader& reader)
{
	for (const ConfigData* configs : loaded.All<ConfigData>())
		if (configs->GameConfig && configs->LevelsGeneratorConfig && configs->LevelsGeneratorConfig->CampaingMissions)
			CheckHeroBoxes(*configs->GameConfig, *configs->LevelsGeneratorConfig->CampaingMissions, loaded, reader);
	KnownBoxes known;
	for (const Asset& asset : loaded.Assets)
		if (asset.Kind == &RecordOf<ObjectTemplate>::Info && asset.Object->Find<LootBoxInitializer>())
			CheckBoxes(*asset.Object, *static_cast<const ObjectTemplate*>(asset.Record.get()), known, reader);
}

const ContentCheck lootCheck(&CheckLoot);

} // namespace

} // namespace rooftop
