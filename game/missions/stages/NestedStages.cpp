/*
 * Lets stages hold stages: a sequence adds its children's phases straight to the caller's list, a
 * parallel one wraps them, and `Check` reaches every child.
 */
#include "game/missions/stages/NestedStages.h"

#include "game/missions/phases/ParallelPhasesPhase.h"
#include "game/missions/phases/SequenceOfPhasesPhase.h"

namespace rooftop {

DESCRIBE_INTERFACE(IStage)
DESCRIBE_DERIVED(NestedStages, IStage, Stages)
DESCRIBE_DERIVED(SequenceStages, NestedStages)
DESCRIBE_DERIVED(ParallelStages, NestedStages)

void IStage::Check(ContentReader&) const {}

void NestedStages::Check(ContentReader& reader) const
{
	for (const Owned<IStage>& stage : Stages)
		stage->Check(reader);
}

void SequenceStages::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	for (const Owned<IStage>& stage : Stages)
		stage->AddPhases(mission, phases);
}

void ParallelStages::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	auto& together = AddPhase<ParallelPhasesPhaseConfig>(phases);
	// Each stage gets a sequence of its own, so that its phases keep their order: stages with 3
	// and 1 phases run as two sequences, not as four phases at once.
	for (const Owned<IStage>& stage : Stages)
		stage->AddPhases(mission, AddPhase<SequenceOfPhasesPhaseConfig>(together.Phases).Phases);
}

} // namespace rooftop
