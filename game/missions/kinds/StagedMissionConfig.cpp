#include "game/missions/kinds/StagedMissionConfig.h"

#include "base/records/ContentReader.h"
#include "game/missions/phases/ParallelPhasesPhase.h"
#include "game/missions/phases/SequenceOfPhasesPhase.h"
#include "game/missions/phases/ShowMissionNarrativePhase.h"

namespace rooftop {

DESCRIBE_INTERFACE(IStage)
DESCRIBE_DERIVED(StagedMissionConfig, MissionConfig, MissionType, Stages)
DESCRIBE_DERIVED(SequenceStages, IStage, Stages)
DESCRIBE_DERIVED(ParallelStages, IStage, Stages)

void StagedMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	if (ShowMissionNarrativeOnStart)
		AddPhase<ShowMissionNarrativePhaseConfig>(phases).MissionInfo = mission;
	for (const Owned<IStage>& stage : Stages)
		stage->AddPhases(mission, phases);
}

void StagedMissionConfig::Check(ContentReader& reader) const
{
	if (Stages.IsEmpty())
		reader.AddError(Stages, "A staged mission needs stages.");
}

void SequenceStages::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	for (const Owned<IStage>& stage : Stages)
		stage->AddPhases(mission, phases);
}

void ParallelStages::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	auto& together = AddPhase<ParallelPhasesPhaseConfig>(phases);
	for (const Owned<IStage>& stage : Stages)
		stage->AddPhases(mission, AddPhase<SequenceOfPhasesPhaseConfig>(together.Phases).Phases);
}

} // namespace rooftop
