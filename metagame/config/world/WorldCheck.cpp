/*
 * Checks the districts, suitcases, loot boxes and level-bound environments of the configuration.
 */
#include "metagame/config/ConfigCheck.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/world/DistrictConfig.h"
#include "metagame/config/world/EnvironmentByCampaignLevelConfig.h"
#include "metagame/config/world/LootBoxSetConfig.h"
#include "metagame/config/world/SuitcaseConfig.h"

namespace rooftop {

void CheckWorld(const GameConfig& config, ConfigCheck& check)
{
	check.Define(config.DistrictSet, &DistrictConfig::Id);
	// Only advice, as the suitcase lookup takes the first entry of a rarity.
	check.Advise([&] { check.Unique(config.SuitcaseConfig, &SuitcaseConfig::SuitcaseRarity); });
	check.Part(config.LootBoxConfig, [&](const LootBoxSetConfig& boxes) {
		// Stricter than for the boxes within a scene, because the reward lookup expects a single
		// entry for a scene.
		check.Unique(boxes.LootBoxSceneRewardConfigSet, &LootBoxSceneRewardConfig::SceneId);
		for (const LootBoxSceneRewardConfig& scene : Records(boxes.LootBoxSceneRewardConfigSet))
		{
			check.Advise([&] { check.Unique(scene.Rewards, &LootBoxRewardConfig::LootBoxType); });
			for (const LootBoxRewardConfig& box : Records(scene.Rewards))
				check.Part(box.Reward);
		}
	});
	// The despawn level is the first without the object. Levels 5 and 6 leave it standing on level
	// 5; 5 and 5 would leave no level at all, hence the strict comparison.
	for (const EnvironmentByCampaignLevelConfig& environment : Records(config.EnvironmentByCampaignLevelSet))
		check.Advise(environment.SpawnAtCampaignLevel < environment.DespawnAtCampaignLevel,
			environment.DespawnAtCampaignLevel, "It is gone before it comes.");
}

} // namespace rooftop
