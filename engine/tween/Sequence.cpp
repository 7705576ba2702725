/*
 * Runs tweens, pauses and callbacks as one tween. `Sequence` is a thin handle whose calls go to
 * its `Steps`, which keep the steps sorted by start and know the length of a pass. `Show` turns
 * the time into a place in the pass and moves on the steps that have begun, each counted from its
 * own start. Killing, dropping, releasing and rewinding are handed down to the steps as well.
 */
#include "engine/tween/Sequence.h"

#include "base/Errors.h"

#include <algorithm>

namespace rooftop {

namespace {

// A step of no length that does its work in `Begin`. There is nothing to show or put back.
class Callback final : public TweenState
{
public:
	explicit Callback(std::function<void()> callback) : TweenState(0, Ease::Linear), _callback(std::move(callback)) {}

	void Release() override
	{
		TweenState::Release();
		// Lets go of what the callback captured. If that is a handle to its own sequence, the two
		// would otherwise keep each other alive.
		_callback = nullptr;
	}

private:
	void Begin() override { _callback(); }
	void Show(double) override {}
	void Restore() override {}

	std::function<void()> _callback;
};

} // namespace

class Sequence::Steps final : public TweenState
{
public:
	Steps() : TweenState(0, Ease::Linear) {}

	// The pass's length is where its longest step ends, which needn't be the one put in last.
	void Append(std::shared_ptr<TweenState> step) { Insert(_passLength, std::move(step)); }
	void Join(std::shared_ptr<TweenState> step) { Insert(_lastStart, std::move(step)); }
	void Insert(double start, std::shared_ptr<TweenState> step);
	void Pause(double seconds);

	void Drop() override;
	void Release() override;
	bool HasLostTarget() const override;
	bool IsOf(const AnyRef& target) const override;

private:
	struct Step
	{
		double Start;
		std::shared_ptr<TweenState> Tween;
	};

	void CheckOpen() const;

	// A place left over from before would make `Show` take the new beginning for a move backwards.
	void Begin() override { _place = 0; }
	void Show(double seconds) override;
	void Restore() override;
	void KillSteps() override;

	std::vector<Step> _steps; // in the order of their starts
	double _lastStart = 0;
	double _place = 0;        // seconds of the pass that were shown last
};

void Sequence::Steps::CheckOpen() const
{
	if (!IsActive() || IsStep())
		throw InvalidOperationException("A sequence that has ended, or is a step itself, takes no more steps.");
}

// Appending 1 second, joining 2 and appending 1 gives the starts 0, 0 and 2 and a pass of 3
// seconds.
void Sequence::Steps::Insert(double start, std::shared_ptr<TweenState> step)
{
	// Checked before the step is touched, so a sequence that refuses it leaves it as it was.
	CheckOpen();
	step->BecomeStep();
	_lastStart = start;
	_passLength = std::max(_passLength, start + step->Length());
	// Goes behind others with the same start, so steps that begin together run in the order in
	// which they were put in.
	auto behind = std::find_if(_steps.begin(), _steps.end(), [&](const Step& other) { return other.Start > start; });
	_steps.insert(behind, {start, std::move(step)});
}

void Sequence::Steps::Pause(double seconds)
{
	CheckOpen();
	// A pause is no step. It just lengthens the pass, so that the next `Append` lands behind it; a
	// negative one adds nothing.
	_lastStart = _passLength;
	_passLength += std::max(seconds, 0.0);
}

void Sequence::Steps::Drop()
{
	TweenState::Drop();
	for (const Step& step : _steps)
		step.Tween->Drop();
}

void Sequence::Steps::Release()
{
	TweenState::Release();
	for (const Step& step : _steps)
		step.Tween->Release();
}

bool Sequence::Steps::HasLostTarget() const
{
	return TweenState::HasLostTarget()
		|| std::any_of(_steps.begin(), _steps.end(), [](const Step& step) { return step.Tween->HasLostTarget(); });
}

bool Sequence::Steps::IsOf(const AnyRef& target) const
{
	return TweenState::IsOf(target)
		|| std::any_of(_steps.begin(), _steps.end(), [&](const Step& step) { return step.Tween->IsOf(target); });
}

void Sequence::Steps::Show(double seconds)
{
	// Any ease but a linear one gives a part that is scaled to the pass: 0.25 of 4 seconds is
	// place 1. It is clamped because Back and Elastic would leave the pass.
	double place = IsLinear() ? seconds : Clamp01(PartAt(seconds)) * _passLength;
	bool goesBack = place < _place; // some eases do
	_place = place;
	if (goesBack)
		for (std::size_t i = _steps.size(); i-- > 0;)
			_steps[i].Tween->GoBack(place - _steps[i].Start);

	// A callback may end the sequence.
	for (std::size_t i = 0; i < _steps.size() && _steps[i].Start <= place && IsActive(); ++i)
		if (!_steps[i].Tween->IsAtEnd())
			_steps[i].Tween->Reach(place - _steps[i].Start);
}

void Sequence::Steps::Restore()
{
	// Last step first. If one step moved a value from 0 to 5 and the next from 5 to 9, it goes
	// back to 5 and then to 0; the other way round it would be left at 5.
	for (std::size_t i = _steps.size(); i-- > 0;)
		_steps[i].Tween->Rewind();
}

void Sequence::Steps::KillSteps()
{
	for (const Step& step : _steps)
		step.Tween->Kill();
}

Sequence::Sequence(std::shared_ptr<Steps> steps) : Tween(std::move(steps)) {}

Sequence Sequence::Create() { return Sequence(std::make_shared<Steps>()); }

Sequence& Sequence::Append(const Tween& step)
{
	Own().Append(step.State());
	return *this;
}

Sequence& Sequence::Join(const Tween& step)
{
	Own().Join(step.State());
	return *this;
}

Sequence& Sequence::Insert(float seconds, const Tween& step)
{
	Own().Insert(seconds, step.State());
	return *this;
}

Sequence& Sequence::Pause(float seconds)
{
	Own().Pause(seconds);
	return *this;
}

Sequence& Sequence::Call(std::function<void()> callback)
{
	Own().Append(std::make_shared<Callback>(std::move(callback)));
	return *this;
}

// The cast holds because the constructor that sets a state takes `Steps`. A default `Sequence` has
// no state, and `State` throws.
Sequence::Steps& Sequence::Own() const { return static_cast<Steps&>(*State()); }

} // namespace rooftop
