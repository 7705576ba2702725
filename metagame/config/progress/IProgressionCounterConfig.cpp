/*
 * Registers the counter types, each derived one with just the members it adds. The base's
 * destructor is pure virtual but still needs its body here, since derived destructors call it.
 */
#include "metagame/config/progress/IProgressionCounterConfig.h"

namespace rooftop {

DESCRIBE(IProgressionCounterConfig, Id, SpriteAssetId, LocalizedLabelKey, MaxValue,
	IsDeferredExperienceDisplay)
DESCRIBE_DERIVED(CompleteMissionProgressionCounterConfig, IProgressionCounterConfig, MissionFamily)
DESCRIBE_DERIVED(KillEnemyProgressionCounterConfig, IProgressionCounterConfig)
DESCRIBE_DERIVED(OpenLootBoxProgressionCounterConfig, IProgressionCounterConfig, LootBoxType)

IProgressionCounterConfig::~IProgressionCounterConfig() = default;

} // namespace rooftop
