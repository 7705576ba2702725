/*
 * Provides the steps of quick time events that need no button of their own: a group that runs side
 * by side, a wait, and a vignette that lasts as long as its blink. The group creates its children
 * from their configurations, listens to their `OnComplete` and derives its own end from their
 * states. The vignette is a wait that sends a signal first.
 */
#include "base/container/Container.h"
#include "base/events/SignalBus.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "game/interactions/QuickTimeEventConfiguration.h"
#include "game/interactions/quicktime/AbstractQteStep.h"
#include "game/signals/BattleScreenSignals.h"

#include <algorithm>

namespace rooftop {

namespace {

class QteParallelSteps final : public AbstractQteStep
{
public:
	QteParallelSteps(const QteParallelStepsConfiguration& config, Container& services)
	{
		for (const Owned<IQuickTimeEventStepConfiguration>& step : config.ParallelSteps)
			_steps.push_back(step->CreateStep(services));
	}

	float Impact() const override { return SumOf(&IQuickTimeEventStep::Impact); }
	// A plain sum that is meant to be read against `Impact`: two buttons filled to 0.5 and 0.25
	// give 0.75 out of 2. Waits add 0 to both.
	float Progress() const override { return SumOf(&IQuickTimeEventStep::Progress); }

private:
	void OnStart() override
	{
		// All are subscribed before any is started, because a step may end within its own `Start`.
		for (const auto& step : _steps)
			_ends.push_back(step->OnComplete.Subscribe([this] { LookAtSteps(); }));
		for (const auto& step : _steps)
			if (State() == QuickTimeEventStepState::Running) // one may have failed at once
				step->Start();
		// An empty group has no child to report an end, so it completes here.
		if (_steps.empty())
			CompleteStep();
	}

	void OnStop() override
	{
		// Dropped before the steps are stopped, so that nothing calls `LookAtSteps` meanwhile. The
		// next start subscribes anew.
		_ends.clear();
		for (const auto& step : _steps)
			step->Stop();
	}

	void LookAtSteps()
	{
		// One failure is enough, and it is looked for first. A step that was never started counts
		// as running, so a first step that completes at once doesn't complete the group.
		if (std::ranges::count(_steps, QuickTimeEventStepState::Failed, &IQuickTimeEventStep::State))
		{
			// Stops the steps that still run before the failure is told.
			OnStop();
			FailStep();
		}
		else if (std::ranges::all_of(_steps, [](const auto& step) { return step->State() == QuickTimeEventStepState::Complete; }))
		{
			// All have completed, so there is nothing left to stop.
			_ends.clear();
			CompleteStep();
		}
	}

	float SumOf(float (IQuickTimeEventStep::*value)() const) const
	{
		float sum = 0;
		for (const auto& step : _steps)
			sum += ((*step).*value)();
		return sum;
	}

	std::vector<std::shared_ptr<IQuickTimeEventStep>> _steps;
	std::vector<Subscription> _ends;
};

class QteWaitStep : public AbstractQteStep
{
public:
	explicit QteWaitStep(const QteWaitStepConfiguration& config) : QteWaitStep(config.Duration) {}

protected:
	// Takes a bare duration, so that a derived step with another kind of configuration can use the
	// same wait.
	explicit QteWaitStep(float duration) : _duration(duration) {}

	void OnStart() override { _waiting.Start(Wait()); }

private:
	// Ends the wait without completing the step. A vignette that was already sent isn't taken
	// back.
	void OnStop() final { _waiting.Stop(); }

	Flow<> Wait()
	{
		co_await Seconds(_duration);
		CompleteStep();
	}

	float _duration;
	Flows _waiting{*this};
};

class QteShowVignetteStep final : public QteWaitStep
{
public:
	QteShowVignetteStep(const QteShowVignetteStepConfig& config, SignalBus& signals)
		: QteWaitStep(config.BlinkConfig.Duration), _config(config), _signals(signals) {}

private:
	void OnStart() override
	{
		// Sent before the wait begins, so that the step ends when the blink's duration has passed.
		_signals.Tell(ShowVignetteSignal{_config.BlinkConfig});
		QteWaitStep::OnStart();
	}

	const QteShowVignetteStepConfig& _config;
	SignalBus& _signals;
};

} // namespace

DESCRIBE_INTERFACE(IQuickTimeEventStepConfiguration)
DESCRIBE(QuickTimeEventConfiguration, Steps)
DESCRIBE_DERIVED(QteParallelStepsConfiguration, IQuickTimeEventStepConfiguration, ParallelSteps)
DESCRIBE_DERIVED(QteShowVignetteStepConfig, IQuickTimeEventStepConfiguration, BlinkConfig)
DESCRIBE_DERIVED(QteWaitStepConfiguration, IQuickTimeEventStepConfiguration, Duration)

std::shared_ptr<IQuickTimeEventStep> QteParallelStepsConfiguration::CreateStep(Container& services) const
{
	// Hands on the container itself, because the group needs it to create its children.
	return std::make_shared<QteParallelSteps>(*this, services);
}

std::shared_ptr<IQuickTimeEventStep> QteShowVignetteStepConfig::CreateStep(Container& services) const
{
	return services.Create<QteShowVignetteStep>(*this);
}

std::shared_ptr<IQuickTimeEventStep> QteWaitStepConfiguration::CreateStep(Container&) const
{
	// A wait uses no services, so the container is left unnamed.
	return std::make_shared<QteWaitStep>(*this);
}

} // namespace rooftop
