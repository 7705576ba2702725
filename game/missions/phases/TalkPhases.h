#pragma once

#include "game/interactions/IInteractableObjectsService.h"
#include "game/interactions/UnitInteractionConfiguration.h"
#include "game/missions/IPhaseConfig.h"
#include "game/missions/IndicatorType.h"
#include "metagame/core/MissionFamily.h"
#include "metagame/core/MissionType.h"

// What is said in a mission. Each of these waits until it has been said, and none is ever lost.
namespace rooftop {

class IMissionInfo;
class SceneObject;
struct UnitPreset;

// Something waits where the player has to go, and begins when he is there. The mission's mark leads him.
struct InteractUnitPhaseConfig : IPhaseConfig
{
	Ref<SceneObject> ObjectActionLookTarget; // where it stands, and with what it vanishes; by default its own spawn point
	rooftop::InteractableObjectConfig InteractableObjectConfig;
	float InteractionDistance = 3.5f;        // metres; a player who is so near needn't come nearer

	// Values of the mission, which `AddTalk` fills in.
	SpawnPointId MissionStartPoint;
	rooftop::IndicatorType IndicatorType = rooftop::IndicatorType::InteractableObject;
	rooftop::MissionFamily MissionFamily = rooftop::MissionFamily::Debug;
	rooftop::MissionType MissionType = rooftop::MissionType::Staged;
	bool ShowMissionIndicator = false;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(InteractUnitPhaseConfig)
};

// Something appears in front of the player, and begins by itself. Until it is over he uses no skills.
struct InteractionPhaseConfig : IPhaseConfig
{
	float SpawnDelay = 0;   // seconds
	rooftop::InteractableObjectConfig InteractableObjectConfig;
	float ObjectOffset = 0; // metres ahead of him

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(InteractionPhaseConfig)
};

// An enemy says something, as soon as one of his kind is there.
struct DialogWithEnemyPhaseConfig : IPhaseConfig
{
	std::shared_ptr<const UnitPreset> Unit;
	UnitInteractionConfiguration Interaction;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(DialogWithEnemyPhaseConfig)
};

// Somebody comes who has to say something, and perhaps something else when the mission goes on. He stays until it is over.
struct AcceptDialogPhaseConfig : IPhaseConfig
{
	std::shared_ptr<const UnitPreset> DialogueUnit;
	SpawnPointId UnitPosition;       // or else where the mission stands
	UnitInteractionConfiguration Interaction;
	Owned<UnitInteractionConfiguration> ExitPhaseInteraction;
	float InteractionAreaRadius = 0; // metres
	std::string InteractableObjectId; // for analytics

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(AcceptDialogPhaseConfig)
};

// These add the phases as they were authored, but at the mission's place.
void AddTalk(const AcceptDialogPhaseConfig& authored, const IMissionInfo& mission, PhaseConfigs& phases);
void AddTalk(const InteractionPhaseConfig& authored, const IMissionInfo& mission, PhaseConfigs& phases);
void AddTalk(const InteractUnitPhaseConfig& authored, const IMissionInfo& mission, PhaseConfigs& phases);

} // namespace rooftop
