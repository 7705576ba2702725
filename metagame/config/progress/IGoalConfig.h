#pragma once

#include "base/ids/ArenaId.h"
#include "base/ids/DistrictId.h"
#include "base/records/Describe.h"
#include "metagame/core/LootBoxType.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/TagGroups.h"

namespace rooftop {

// How often something must happen until a goal is reached, and what.
struct IGoalConfig : Polymorphic
{
	static constexpr int TagGroup = TagGroups::Goals;

	~IGoalConfig() override = 0;

	int Target = 0;

	DESCRIBED(IGoalConfig)
};

// Counts missions of these families that end with a reward.
struct CompleteMissionGoalConfig final : IGoalConfig
{
	List<MissionFamily> IncludeFamily;

	DESCRIBED(CompleteMissionGoalConfig)
};

// Counts missions in these arenas.
struct CompleteArenaGoalConfig final : IGoalConfig
{
	List<ArenaId> IncludeArenaIds;

	DESCRIBED(CompleteArenaGoalConfig)
};

struct KillEnemyGoalConfig final : IGoalConfig
{
	DESCRIBED(KillEnemyGoalConfig)
};

// Counts boxes of this type in this district.
struct OpenLootBoxGoalConfig final : IGoalConfig
{
	rooftop::LootBoxType LootBoxType = rooftop::LootBoxType::Chest;
	rooftop::DistrictId DistrictId;

	DESCRIBED(OpenLootBoxGoalConfig)
};

} // namespace rooftop
