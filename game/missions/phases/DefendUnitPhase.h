#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "game/interactions/UnitInteractionConfiguration.h"
#include "game/missions/IPhaseConfig.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

class SceneObject;
struct ActiveSkillModel;
struct BrainConfig;
struct UnitPreset;

// Somebody walks to a place and works there, and enemies want to stop him. The phase is lost if he dies, and won when he has
// done his work and said so. `InfiniteWavesPhaseConfig` beside it sends the enemies, since it starts by signal.
struct DefendUnitPhaseConfig : IPhaseConfig
{
	float DefendDuration = 0; // seconds
	int DefendUnitHealth = 0;
	std::shared_ptr<const UnitPreset> UnitToDefend;
	SpriteAssetId UnitSprite;
	LocalizationId LocalizedUnitNameString;
	LocalizationId LocalizedProgressLabelString;        // takes the percentage
	float TargetAttractiveness = 2;                     // a factor for enemies who choose between him and the player
	std::shared_ptr<const BrainConfig> TargetBrainConfig; // how they share their attacks on him; null: as always
	SpawnPointId DefentUnitInitialPosition;             // or else where the mission stands
	UnitInteractionConfiguration InteractionBeginMission;
	float InteractionAreaRadius = 0;                    // metres
	Ref<SceneObject> ObjectActionPosition;              // where he works
	Ref<SceneObject> ObjectActionLookTarget;            // what he looks at while he works
	float BattleStartDelay = 1.5f;                      // seconds that he works undisturbed
	std::shared_ptr<const ActiveSkillModel> ZidoDecodingSkill;
	UnitInteractionConfiguration InteractionCompleteMission;
	std::string InteractableObjectId;                   // for analytics

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(DefendUnitPhaseConfig)
};

} // namespace rooftop
