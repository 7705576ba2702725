/*
 * Holds the loot box rewards as a tree: the set lists scenes, a scene lists its boxes, and a box
 * pairs a type with its reward.
 */
#pragma once

#include "base/ids/SceneId.h"
#include "metagame/contents/IContent.h"
#include "metagame/core/LootBoxType.h"

namespace rooftop {

struct LootBoxRewardConfig
{
	// The type is qualified because the field of the same name hides it in this struct.
	rooftop::LootBoxType LootBoxType = rooftop::LootBoxType::Chest;
	Owned<IContent> Reward;

	DESCRIBED(LootBoxRewardConfig)
};

struct LootBoxSceneRewardConfig
{
	rooftop::SceneId SceneId;
	List<Owned<LootBoxRewardConfig>> Rewards;

	DESCRIBED(LootBoxSceneRewardConfig)
};

struct LootBoxSetConfig
{
	List<Owned<LootBoxSceneRewardConfig>> LootBoxSceneRewardConfigSet;
	List<LootBoxType> LootBoxTypesLockedByDistrictLocker; // they count only in unlocked districts

	DESCRIBED(LootBoxSetConfig)
};

} // namespace rooftop
