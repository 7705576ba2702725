#pragma once

#include "base/Ref.h"
#include "base/maths/Curve.h"
#include "engine/tween/Ease.h"

#include <functional>

namespace rooftop {

class Clock;

// What a tween is and how far it has come. The game holds it by its handle, `Tween`.
class TweenState
{
public:
	TweenState(float seconds, rooftop::Ease ease);
	virtual ~TweenState() = default;
	TweenState(const TweenState&) = delete;

	bool IsActive() const { return _isActive; }

	// Steps are moved on by their sequence, all others by the clock.
	bool IsStep() const { return _isStep; }
	void BecomeStep();

	void SetTarget(AnyRef target) { _target = std::move(target); }

	// Plays so many passes after the delay. Steps keep their length, since others were placed behind them.
	void SetPasses(float delay, int loops);

	// Goes to where the clock wants it now. It ends when its time is over.
	void Run(const Clock& clock);

	// Goes on to that time since its beginning, or to its end if that comes first.
	void Reach(double time);

	// Goes back to an earlier time, as eased sequences do.
	void GoBack(double time);

	// Puts back what it changed, and may begin anew.
	void Rewind();

	// Ends as if all its time had passed. An endless tween stops at the end of its pass.
	void Complete();

	void Kill();

	// Ends without any callback, since something that it moves was destroyed.
	virtual void Drop() { _isActive = false; }

	virtual bool HasLostTarget() const { return _target.IsSet() && !_target; }
	virtual bool IsOf(const AnyRef& target) const { return _target.IsSet() && _target.IsSameAs(target); }

	// Called once it has ended: lets go of what its callbacks hold, which may be its own handle.
	virtual void Release();

	// The length with the delay; an endless tween counts as one pass.
	double Length() const { return _delay + PassCount() * _passLength; }
	bool IsAtEnd() const { return _pass >= 0 && _time >= Length(); }

protected:
	// A pass begins: reads what it starts from.
	virtual void Begin() = 0;

	// Shows the moment so many seconds after the pass began.
	virtual void Show(double seconds) = 0;

	// Brings everything back to how it was when the pass began.
	virtual void Restore() = 0;

	// Ends the steps of a sequence together with it.
	virtual void KillSteps() {}

	// How much of the way is done by then, with its ease; the whole way when it takes no time.
	float PartAt(double seconds) const;
	bool IsLinear() const { return _ease == Ease::Linear && _curve.IsEmpty(); }

	double _passLength;

private:
	friend class Tween;

	int PassCount() const { return std::max(_loops, 1); }
	void GoTo(double time);
	int PassAt(double passed) const;
	void StartNextPass();

	bool _isActive = true;
	bool _isStep = false;
	bool _isUnscaled = false;
	rooftop::Ease _ease;
	float _delay = 0;
	int _loops = 1;
	int _pass = -1;        // none has begun
	double _time = 0;      // since its beginning
	double _startTime = 0; // on its clock
	AnyRef _target;
	Curve _curve;          // eases in place of `_ease` when it has keys
	std::function<void()> _onComplete;
	std::function<void()> _onKill;
};

} // namespace rooftop
