/*
 * Lets the stages build the mission: each is handed the same phase list in turn, so their order in
 * `Stages` matters. A narrative, if asked for, goes in before them.
 */
#include "game/missions/kinds/StagedMissionConfig.h"

#include "base/records/ContentReader.h"
#include "game/missions/phases/ShowMissionNarrativePhase.h"

namespace rooftop {

DESCRIBE_DERIVED(StagedMissionConfig, MissionConfig, MissionType, Stages)

void StagedMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const
{
	if (ShowMissionNarrativeOnStart)
		AddPhase<ShowMissionNarrativePhaseConfig>(phases).MissionInfo = mission;
	for (const Owned<IStage>& stage : Stages)
		stage->AddPhases(mission, phases);
}

void StagedMissionConfig::Check(ContentReader& reader) const
{
	// An empty list is reported here, since the loop below would pass it silently.
	if (Stages.IsEmpty())
		reader.AddError(Stages, "A staged mission needs stages.");
	for (const Owned<IStage>& stage : Stages)
		stage->Check(reader);
}

} // namespace rooftop
