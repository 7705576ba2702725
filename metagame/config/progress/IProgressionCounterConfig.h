#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/ProgressionCounterId.h"
#include "base/ids/SpriteAssetId.h"
#include "base/records/Describe.h"
#include "metagame/core/LootBoxType.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/TagGroups.h"

namespace rooftop {

// What is counted as progress. Each count earns experience.
struct IProgressionCounterConfig : Polymorphic
{
	static constexpr int TagGroup = TagGroups::ProgressionCounters;

	~IProgressionCounterConfig() override = 0;

	ProgressionCounterId Id;
	rooftop::SpriteAssetId SpriteAssetId;
	LocalizationId LocalizedLabelKey;
	Text MaxValue;                            // only shown, behind the count
	bool IsDeferredExperienceDisplay = false; // the experience is announced later, not at once

	DESCRIBED(IProgressionCounterConfig)
};

// Counts missions of this family that end with a reward.
struct CompleteMissionProgressionCounterConfig final : IProgressionCounterConfig
{
	rooftop::MissionFamily MissionFamily = rooftop::MissionFamily::Debug;

	DESCRIBED(CompleteMissionProgressionCounterConfig)
};

struct KillEnemyProgressionCounterConfig final : IProgressionCounterConfig
{
	DESCRIBED(KillEnemyProgressionCounterConfig)
};

struct OpenLootBoxProgressionCounterConfig final : IProgressionCounterConfig
{
	rooftop::LootBoxType LootBoxType = rooftop::LootBoxType::Chest;

	DESCRIBED(OpenLootBoxProgressionCounterConfig)
};

} // namespace rooftop
