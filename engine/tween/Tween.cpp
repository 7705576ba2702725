/*
 * Makes tweens and steers them through handles. The constructor notes the start time and hands the
 * state to `Tweens`, so a tween runs even if its handle is dropped. Copies of a handle share one
 * state, and the setters change that state after it has been added, which is why they can be
 * chained. On an empty handle `Kill` and `Complete` do nothing, while the setters throw.
 */
#include "engine/tween/Tween.h"

#include "base/Errors.h"
#include "engine/frame/FrameLoop.h"
#include "engine/tween/Tweens.h"

namespace rooftop {

namespace {

class PlainTween final : public TweenState
{
public:
	PlainTween(float seconds, std::function<void(float)> show) : TweenState(seconds, Ease::Default), _show(std::move(show)) {}

private:
	void Begin() override {}
	void Show(double seconds) override { _show(PartAt(seconds)); }
	// No start value was read, so going back means showing part 0.
	void Restore() override { _show(0); }

	std::function<void(float)> _show;
};

} // namespace

Tween::Tween(std::shared_ptr<TweenState> state) : _state(std::move(state))
{
	_state->_startTime = FrameLoop::Current().Time().Time();
	Tweens::Current().Add(_state);
}

Tween Tween::Run(float seconds, std::function<void(float part)> show)
{
	return Tween(std::make_shared<PlainTween>(seconds, std::move(show)));
}

Tween Tween::Shake(float strength, float seconds, int vibrato, std::function<void(float distance)> show)
{
	int times = SaturatedCast<int>(seconds * vibrato);
	// With the default elasticity of 1 both sides reach `strength`, and the 0 at the end brings
	// the value to rest.
	auto swing = [=, show = std::move(show)](float part) { show(strength * Swing(part, times)); };
	// An even pace; the default OutQuad would slow the shaking down towards its end.
	return Run(seconds, std::move(swing)).SetEase(Ease::Linear);
}

void Tween::Kill() const
{
	if (_state)
		_state->Kill();
}

void Tween::Complete() const
{
	if (_state)
		_state->Complete();
}

void Tween::CompleteAllOf(const Referable& thing) { Tweens::Current().CompleteAllOf(Ref<const Referable>(thing)); }

void Tween::RewindAllOf(const Referable& thing) { Tweens::Current().RewindAllOf(Ref<const Referable>(thing)); }

Tween& Tween::SetEase(Ease ease)
{
	State()->_ease = ease;
	// Drops a curve that was set earlier, so it can't stay beside the new ease.
	State()->_curve = Curve();
	return *this;
}

Tween& Tween::SetEase(const Curve& curve)
{
	State()->_curve = curve;
	return *this;
}

Tween& Tween::SetDelay(float seconds)
{
	// Delay and loops are set together, so each setter hands back the other's present value and
	// they can be called in either order.
	State()->SetPasses(seconds, State()->_loops);
	return *this;
}

Tween& Tween::SetLoops(int count)
{
	State()->SetPasses(State()->_delay, count);
	return *this;
}

Tween& Tween::SetUnscaled()
{
	State()->_isUnscaled = true;
	// The constructor took the scaled time, and the two clocks may differ. With 10 on that one and
	// 60 on this, the tween would seem 50 seconds old at once.
	State()->_startTime = FrameLoop::Current().Time().UnscaledTime();
	return *this;
}

Tween& Tween::SetTarget(const Referable& thing)
{
	State()->SetTarget(Ref<const Referable>(thing));
	return *this;
}

Tween& Tween::OnComplete(std::function<void()> callback)
{
	// Takes the place of an earlier callback; one is kept.
	State()->_onComplete = std::move(callback);
	return *this;
}

Tween& Tween::OnKill(std::function<void()> callback)
{
	State()->_onKill = std::move(callback);
	return *this;
}

const std::shared_ptr<TweenState>& Tween::State() const
{
	if (!_state)
		throw InvalidOperationException("There is no tween.");
	return _state;
}

} // namespace rooftop
