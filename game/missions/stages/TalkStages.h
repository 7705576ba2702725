#pragma once

#include "game/missions/phases/TalkPhases.h"
#include "game/missions/stages/IStage.h"

// What is said between the other stages of a mission.
namespace rooftop {

// Somebody comes who has to say something.
struct AcceptDialogStage : IStage
{
	Owned<rooftop::AcceptDialogPhaseConfig> AcceptDialogPhaseConfig;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(AcceptDialogStage)
};

// An enemy has something to say.
struct DialogStage : IStage
{
	Owned<DialogWithEnemyPhaseConfig> DialogWithEnemy;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(DialogStage)
};

// Something appears in front of the player.
struct InteractionStage : IStage
{
	Owned<InteractionPhaseConfig> InteractionConfig;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(InteractionStage)
};

// Something waits where the player has to go.
struct InteractUnitStage : IStage
{
	Owned<InteractUnitPhaseConfig> InteractUnitPhase;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(InteractUnitStage)
};

} // namespace rooftop
