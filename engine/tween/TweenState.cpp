/*
 * Moves a tween along a time line made of a delay and then passes of equal length. Run, Reach and
 * GoBack all lead to GoTo, which begins each missing pass in turn and then shows the moment within
 * the current one through Begin, Show and Restore of the derived class. A pass of -1 means that
 * none has begun, and most decisions rest on it together with the active flag.
 */
#include "engine/tween/TweenState.h"

#include "base/Errors.h"
#include "base/maths/Saturate.h"
#include "engine/frame/Clock.h"

#include <algorithm>

namespace rooftop {

TweenState::TweenState(float seconds, rooftop::Ease ease) : _passLength(seconds > 0 ? seconds : 0), _ease(ease) {}

void TweenState::BecomeStep()
{
	if (!_isActive || _isStep)
		throw InvalidOperationException("Only a tween that runs by itself can become a step of a sequence.");
	Rewind();
	_isStep = true;
}

void TweenState::SetPasses(float delay, int loops)
{
	if (_isStep)
		throw InvalidOperationException("The delay and the loops of a step must be set before it joins its sequence.");
	_delay = std::max(delay, 0.0f);
	_loops = loops;
}

void TweenState::Run(const Clock& clock)
{
	double time = (_isUnscaled ? clock.UnscaledTime() : clock.Time()) - _startTime;
	// Endless tweens skip Reach, so running them calls no completion callback.
	if (_loops < 0)
		return GoTo(time);
	Reach(time);
	if (IsAtEnd())
		Kill();
}

void TweenState::Reach(double time)
{
	GoTo(std::min(time, Length()));
	if (_isActive && IsAtEnd() && _onComplete)
		_onComplete();
}

void TweenState::GoBack(double time)
{
	// Later times are ignored, as is a tween that hasn't begun.
	if (_pass >= 0 && time < _time)
		GoTo(std::max(time, 0.0));
}

void TweenState::Rewind()
{
	if (_pass >= 0 && !HasLostTarget())
		Restore();
	_pass = -1;
	_time = 0;
}

void TweenState::Complete()
{
	if (!_isActive)
		return;
	if (HasLostTarget())
		return Drop();
	// A begun endless tween only finishes its current pass, without the completion callback.
	if (_loops < 0 && _pass >= 0)
		Show(_passLength);
	else if (_loops >= 0 && !IsAtEnd())
		Reach(Length());
	Kill();
}

void TweenState::Kill()
{
	if (!_isActive)
		return;
	if (HasLostTarget())
		return Drop();
	// Cleared before the callbacks, so that a Kill from within them returns at once.
	_isActive = false;
	KillSteps();
	if (_onKill)
		_onKill();
}

void TweenState::Release()
{
	_onComplete = nullptr;
	_onKill = nullptr;
}

float TweenState::PartAt(double seconds) const
{
	float part = _passLength > 0 ? static_cast<float>(seconds / _passLength) : 1;
	return _curve.IsEmpty() ? Evaluate(_ease, part) : _curve.Evaluate(part);
}

void TweenState::GoTo(double time)
{
	_time = time;
	double passed = time - _delay;
	// During the delay only the time is noted. Once a pass has begun, going back into the delay
	// shows the start of the first pass.
	if (!_isActive || (passed < 0 && _pass < 0))
		return;
	int pass = PassAt(passed);
	while (_pass < pass && _isActive)
		StartNextPass();
	if (!_isActive)
		return;
	_pass = pass;
	Show(std::clamp(passed - pass * _passLength, 0.0, _passLength));
}

int TweenState::PassAt(double passed) const
{
	bool isEndless = _loops < 0 && !_isStep;
	int last = isEndless ? std::numeric_limits<int>::max() : PassCount() - 1;
	// An endless tween without length stays in its first pass, else GoTo would begin passes up to
	// the largest int.
	if (_passLength <= 0)
		return isEndless ? 0 : last;
	// With three passes of 2 seconds, 6 seconds give 3, clamped to pass 2. GoTo then shows 6 - 2 *
	// 2 = 2, the end of the last pass.
	return std::clamp(SaturatedCast<int>(passed / _passLength), 0, last);
}

void TweenState::StartNextPass()
{
	if (_pass >= 0)
	{
		// The old pass is shown to its end and undone before the next one reads its start.
		Show(_passLength);
		Restore();
	}
	++_pass;
	Begin();
}

} // namespace rooftop
