#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"

namespace rooftop {

enum class QuickTimeEventStepState
{
	Running = 0, // also before it began
	Complete = 1,
	Failed = 2,
};

class IQuickTimeEventStep : public Referable
{
public:
	virtual ~IQuickTimeEventStep() = default;

	Event<> OnComplete; // `State` tells how it ended

	virtual QuickTimeEventStepState State() const = 0;
	virtual float Impact() const = 0;   // its weight in the progress of all
	virtual float Progress() const = 0;

	virtual void Start() = 0; // may end the step at once
	virtual void Stop() = 0;  // doesn't tell `OnComplete`
};

class AbstractQteStep : public IQuickTimeEventStep
{
public:
	QuickTimeEventStepState State() const final { return _state; }
	float Impact() const override { return 0; }
	float Progress() const override { return 0; }

	void Start() final
	{
		_state = QuickTimeEventStepState::Running;
		OnStart();
	}
	void Stop() final { OnStop(); }

protected:
	virtual void OnStart() = 0;
	virtual void OnStop() = 0;

	void CompleteStep() { End(QuickTimeEventStepState::Complete); }
	void FailStep() { End(QuickTimeEventStepState::Failed); }

private:
	void End(QuickTimeEventStepState state)
	{
		_state = state;
		OnComplete.Tell();
	}

	QuickTimeEventStepState _state = QuickTimeEventStepState::Running;
};

} // namespace rooftop
