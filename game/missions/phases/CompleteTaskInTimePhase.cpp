/*
 * Plays its phases one after another, against the clock if a duration is set. The end of the last
 * phase and the end of the time both lead to `Decide`, which fixes the result once and completes
 * the group shortly after. The timer popup and the progress view are driven by signals along the
 * way.
 */
#include "game/missions/phases/CompleteTaskInTimePhase.h"

#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/missions/phases/CurrentPhase.h"
#include "game/signals/BattleScreenSignals.h"

namespace rooftop {

namespace {

class CompleteTaskInTimePhase final : public PhaseGroup
{
public:
	CompleteTaskInTimePhase(const CompleteTaskInTimePhaseConfig& config, IPhaseFactory& factory, SignalBus& signals)
		: PhaseGroup(config, factory), _config(config), _signals(signals) {}

	PhaseDetails Details() const override { return DetailsWithStages(); }

private:
	void Play() override
	{
		if (_config.Duration)
		{
			Run(EndWhenTimeIsUp());
			_signals.Tell(SetActiveTimerPopupSignal{true, *_config.Duration});
		}
		Play(0);
	}

	Flow<> EndWhenTimeIsUp()
	{
		co_await Seconds(*_config.Duration);
		Decide();
	}

	// Walks through the phases by index: with three of them, `Play(3)` finds none left and
	// decides. The callback ignores how a phase ended, so a lost one doesn't stop the walk but
	// makes `Decide` see a loss.
	void Play(int index)
	{
		if (index >= Phases().Count())
			return Decide();
		if (State() == MissionState::InProgress)
			ShowProgress(index);
		_current.Enter(Phases()[index], [this, index] { Play(index + 1); });
	}

	// Whoever gets to the last place right behind the end of the time has lost all the same.
	void Decide()
	{
		// Time and last phase can both arrive here. The state set below makes the second call
		// return.
		if (State() != MissionState::InProgress)
			return;
		const bool isWon = Phases().AreAll(MissionState::CompleteWithSuccess);
		SetState(isWon ? MissionState::CompleteWithSuccess : MissionState::CompleteWithFail);
		if (isWon)
			ShowProgress(Phases().Count());
		// Started through `Run`, so leaving the phase during the half second cancels the
		// completion.
		Run(CompleteSoon());
	}

	Flow<> CompleteSoon()
	{
		co_await Seconds(0.5f);
		CompletePhase();
	}

	void ShowProgress(int done)
	{
		if (!_config.DisableProgressView)
			_signals.Tell(UpdateDeliveryProgressSignal{done, Phases().Count()});
	}

	void OnExit() override
	{
		_current.Leave();
		// Mirrors `Play`: the popup is taken away only if there was a duration to show.
		if (_config.Duration)
			_signals.Tell(SetActiveTimerPopupSignal{false, 0});
	}

	void OnClear() override
	{
		_signals.Tell(ClearDeliveryProgressSignal{});
		PhaseGroup::OnClear();
	}

	const CompleteTaskInTimePhaseConfig& _config;
	SignalBus& _signals;
	CurrentPhase _current;
};

} // namespace

DESCRIBE_DERIVED(CompleteTaskInTimePhaseConfig, PhaseGroupConfig, Duration, DisableProgressView)

std::shared_ptr<IPhase> CompleteTaskInTimePhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<CompleteTaskInTimePhase>(*this);
}

} // namespace rooftop
