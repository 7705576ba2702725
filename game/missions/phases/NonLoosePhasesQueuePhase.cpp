/*
 * Enters its phases in order, each from the callback of the one before, and completes after the
 * last. When a phase is lost, the queue waits a frame, clears what it has played and begins again
 * at index 0, so a lost phase doesn't end the queue.
 */
#include "game/missions/phases/NonLoosePhasesQueuePhase.h"

#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/missions/phases/CurrentPhase.h"
#include "game/signals/MissionAnalyticSignals.h"

namespace rooftop {

namespace {

class NonLoosePhasesQueuePhase final : public PhaseGroup
{
public:
	NonLoosePhasesQueuePhase(const NonLoosePhasesQueuePhaseConfig& config, IPhaseFactory& factory, SignalBus& signals)
		: PhaseGroup(config, factory), _signals(signals) {}

	PhaseDetails Details() const override { return DetailsWithStages(); }

private:
	void Play() override { Play(0); }

	void Play(int index)
	{
		if (index < Phases().Count())
			_current.Enter(Phases()[index], [this, index] { GoOnAfter(index); });
		else
			CompletePhase(true);
	}

	void GoOnAfter(int index)
	{
		// Only CompleteWithFail leads back to the start; any other state moves the queue on.
		if (Phases()[index].State() == MissionState::CompleteWithFail)
			Run(StartOver(index));
		else
			Play(index + 1);
	}

	// Not in the same frame: a phase that is lost at once would be lost for ever.
	Flow<> StartOver(int lost)
	{
		co_await NextFrame();
		// Clears backwards from the lost phase: if index 2 was lost, then 2, 1 and 0. Later phases
		// haven't been entered in this round and are left alone.
		for (int i = lost; i >= 0; --i)
			Phases()[i].Clear();
		Play(0);
		_signals.Tell(AnalyticEventSignal{LevelPlayAction::Start, ""});
	}

	void OnExit() override { _current.Leave(); }

	SignalBus& _signals;
	CurrentPhase _current;
};

} // namespace

DESCRIBE_DERIVED(NonLoosePhasesQueuePhaseConfig, PhaseGroupConfig)

std::shared_ptr<IPhase> NonLoosePhasesQueuePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<NonLoosePhasesQueuePhase>(*this);
}

} // namespace rooftop
