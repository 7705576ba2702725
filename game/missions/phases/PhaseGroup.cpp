/*
 * Builds and prepares the phases of a group, then merges their progress and details into its own.
 * What playing means is left to the derived group.
 */
#include "game/missions/phases/PhaseGroup.h"

#include "game/missions/IPhaseFactory.h"

namespace rooftop {

DESCRIBE_DERIVED(PhaseGroupConfig, IPhaseConfig, Phases)

void PhaseGroup::Complete()
{
	AbstractPhase::Complete();
	for (const auto& phase : _phases.Items())
		phase->Complete();
}

Flow<> PhaseGroup::OnPrepare()
{
	// Built here and not in the constructor: OnClear empties the list, and a new preparation fills
	// it again.
	for (const Owned<IPhaseConfig>& phase : _config.Phases)
		_phases.Add(_factory.Build(phase.Share()));
	co_await _phases.Prepare();
}

void PhaseGroup::OnEnter()
{
	for (const auto& phase : _phases.Items())
		WhileEntered(phase->Progress().Subscribe([this] { SetProgress(WorkOutProgress()); }));
	Play();
}

float PhaseGroup::WorkOutProgress() const
{
	float sum = 0;
	float whole = 0;
	for (const auto& phase : _phases.Items())
	{
		sum += phase->Progress().Value() * phase->ImpactToProgress();
		whole += phase->ImpactToProgress();
	}
	// Progress 0.5 with impact 3 and progress 1 with impact 1 give 2.5 / 4 = 0.625. A group of
	// FunctionPhases, whose impact is 0, stays at 0 instead of dividing by zero.
	return whole > 0 ? sum / whole : 0;
}

PhaseDetails PhaseGroup::DetailsWithStages() const
{
	PhaseDetails details = AbstractPhase::Details();
	for (const auto& phase : _phases.Items())
		if (PhaseDetails stage = phase->Details(); stage.TrackDetails)
			details.NestedDetails.push_back(std::move(stage));
	return details;
}

} // namespace rooftop
