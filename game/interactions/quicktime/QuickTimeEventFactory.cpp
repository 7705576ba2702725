/*
 * Plays the steps of a configuration one after another as a single event. Start plays step 0, and
 * each step's OnComplete leads to GoOn, which plays the next step or tells OnFailed. OnComplete is
 * told when the index reaches the number of steps, so at once for an event without steps.
 */
#include "game/interactions/quicktime/QuickTimeEventFactory.h"

#include "base/AssertUtils.h"
#include "game/interactions/QuickTimeEventConfiguration.h"
#include "game/interactions/quicktime/AbstractQteStep.h"
#include "studio/routines/WatchEachFrame.h"

namespace rooftop {

namespace {

class QuickTimeEvent final : public IQuickTimeEvent
{
public:
	QuickTimeEvent(std::shared_ptr<const QuickTimeEventConfiguration> configuration, Container& services)
		: _configuration(std::move(configuration))
	{
		for (const Owned<IQuickTimeEventStepConfiguration>& step : _configuration->Steps)
			_steps.push_back(step->CreateStep(services));
		for (const auto& step : _steps)
			_maxProgress += step->Impact();
		_watch = WatchEachFrame([this] { return WorkOutProgress(); }, [this](float progress) { _progress.Set(progress); });
	}

	const Property<float>& Progress() const override { return _progress; }

	void Start() override { Play(0); }

	void Stop() override
	{
		_end.End();
		// After the last step `_current` equals the number of steps, hence the second bound.
		for (std::size_t i = 0; i <= _current && i < _steps.size(); ++i)
			_steps[i]->Stop();
	}

private:
	void Play(std::size_t index)
	{
		_current = index;
		if (index == _steps.size())
			return OnComplete.Tell();
		// Subscribed before the start, so that a step which ends at once is still heard.
		_end = _steps[index]->OnComplete.Subscribe([this] { GoOn(); });
		_steps[index]->Start();
	}

	void GoOn()
	{
		_end.End();
		if (_steps[_current]->State() == QuickTimeEventStepState::Complete)
			Play(_current + 1);
		else
			OnFailed.Tell();
	}

	float WorkOutProgress() const
	{
		if (_maxProgress <= 0)
			return 0;
		float sum = 0;
		for (const auto& step : _steps)
			sum += step->Impact() * step->Progress();
		// Impacts 1 and 3, with the first step done and the second half done, give (1 + 1.5) / 4 =
		// 0.625.
		return sum / _maxProgress;
	}

	std::shared_ptr<const QuickTimeEventConfiguration> _configuration;
	std::vector<std::shared_ptr<IQuickTimeEventStep>> _steps;
	std::size_t _current = 0;
	Subscription _end;
	float _maxProgress = 0;
	Property<float> _progress;
	// Declared last and so destroyed first, before the members that its callbacks use.
	Subscription _watch;
};

} // namespace

std::unique_ptr<IQuickTimeEvent> QuickTimeEventFactory::Create(std::shared_ptr<const QuickTimeEventConfiguration> configuration)
{
	AssertUtils::NotNull(configuration, "configuration");
	return std::make_unique<QuickTimeEvent>(std::move(configuration), _services);
}

} // namespace rooftop
