/*
 * Enters all its phases in one go and counts their ends; the end that brings the count up to the
 * number of phases completes the group.
 */
#include "game/missions/phases/ParallelPhasesPhase.h"

#include "base/container/Container.h"

namespace rooftop {

namespace {

class ParallelPhasesPhase final : public PhaseGroup
{
public:
	ParallelPhasesPhase(const ParallelPhasesPhaseConfig& config, IPhaseFactory& factory) : PhaseGroup(config, factory) {}

private:
	void Play() override
	{
		_ends = 0;
		// IsEntered is asked before each phase, because entering one may already end this group.
		for (int i = 0; i < Phases().Count() && IsEntered(); ++i)
		{
			// Subscribed before Enter, or the end of a phase that is over at once would be missed.
			WhileEntered(Phases()[i].OnComplete.Subscribe([this] { CountEnd(); }));
			Phases()[i].Enter();
		}
	}

	void CountEnd()
	{
		if (++_ends >= Phases().Count())
			CompletePhase();
	}

	void OnExit() override
	{
		// Phases are left before their states are read, since some, like FunctionPhase, set the
		// final state in OnExit.
		for (const auto& phase : Phases().Items())
			phase->Exit();
		SetState(Phases().AreAll(MissionState::CompleteWithSuccess) ? MissionState::CompleteWithSuccess
																	: MissionState::CompleteWithFail);
	}

	int _ends = 0; // also counts each end of a phase that ends several times
};

} // namespace

DESCRIBE_DERIVED(ParallelPhasesPhaseConfig, PhaseGroupConfig)

std::shared_ptr<IPhase> ParallelPhasesPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ParallelPhasesPhase>(*this);
}

} // namespace rooftop
