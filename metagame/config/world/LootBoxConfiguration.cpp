/*
 * Finds the reward of a loot box and tells which box types depend on unlocked districts. Both
 * questions go through Set, which demands the loot box part of the configuration.
 */
#include "metagame/config/world/LootBoxConfiguration.h"

#include "base/AssertUtils.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/config/world/LootBoxSetConfig.h"

namespace rooftop {

std::shared_ptr<const IContent> LootBoxConfiguration::GetReward(SceneId sceneId, LootBoxType lootBoxType) const
{
	AssertUtils::NotEmpty(sceneId, "sceneId");
	// Two steps: the scene, which should be listed once, then the first entry for the box type
	// within it.
	const LootBoxSceneRewardConfig* scene =
		FindSingle(Set().LootBoxSceneRewardConfigSet, &LootBoxSceneRewardConfig::SceneId, sceneId);
	const LootBoxRewardConfig* box =
		scene ? FindFirst(scene->Rewards, &LootBoxRewardConfig::LootBoxType, lootBoxType) : nullptr;
	// An unknown scene, a box type that the scene lacks and an entry without a reward all end in
	// this one error.
	if (!box || !box->Reward)
		throw ConfigurationException(
			Format("Can't find lootbox reward for scene {0} and lootbox type {1}", sceneId, lootBoxType));
	// Ownership is shared, so the caller may hold on to the reward.
	return box->Reward.Share();
}

bool LootBoxConfiguration::IsLockedByDistrictLocker(LootBoxType lootBoxType) const
{
	const List<LootBoxType>& locked = Set().LootBoxTypesLockedByDistrictLocker;
	return std::ranges::find(locked, lootBoxType) != locked.end();
}

const LootBoxSetConfig& LootBoxConfiguration::Set() const
{
	return Need(_gameConfigProvider.Get().LootBoxConfig, "LootBoxConfig");
}

} // namespace rooftop
