/*
 * Plays the phases of a group in order, where the end of one enters the next, and completes after
 * the last.
 */
#include "game/missions/phases/SequenceOfPhasesPhase.h"

#include "base/container/Container.h"
#include "game/missions/phases/CurrentPhase.h"

namespace rooftop {

namespace {

class SequenceOfPhasesPhase final : public PhaseGroup
{
public:
	SequenceOfPhasesPhase(const SequenceOfPhasesPhaseConfig& config, IPhaseFactory& factory)
		: PhaseGroup(config, factory) {}

private:
	void Play() override { Play(0); }

	// Once it is over, as when testers win it at once, nothing new begins.
	void Play(int index)
	{
		// With three phases, Play(3) finds none left and completes the group; an empty group does
		// so at Play(0).
		if (index < Phases().Count() && State() == MissionState::InProgress)
			_current.Enter(Phases()[index], [this, index] { Play(index + 1); });
		else
			CompletePhase();
	}

	void OnExit() override
	{
		// A single phase in any state but success makes the whole group fail.
		SetState(Phases().AreAll(MissionState::CompleteWithSuccess) ? MissionState::CompleteWithSuccess
																	: MissionState::CompleteWithFail);
		_current.Leave();
	}

	CurrentPhase _current;
};

} // namespace

DESCRIBE_DERIVED(SequenceOfPhasesPhaseConfig, PhaseGroupConfig)

std::shared_ptr<IPhase> SequenceOfPhasesPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SequenceOfPhasesPhase>(*this);
}

} // namespace rooftop
