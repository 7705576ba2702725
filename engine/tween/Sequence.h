#pragma once

#include "engine/tween/Tween.h"

namespace rooftop {

// Tweens, pauses and calls in an order. What is put in runs with the sequence from then on, with its own delay, loops
// and ease; an endless one counts as one pass. It dies without a word with any thing that one of its steps moves.
//
//     auto sequence = Sequence::Create();
//     sequence.Append(Fade(panel, 1, 0.25f)).Join(MoveBy(panel, {0, 50, 0}, 0.25f)).Pause(2).Call([this] { Close(); });
//     sequence.SetTarget(*this).SetUnscaled();
class Sequence : public Tween
{
public:
	Sequence() = default; // no sequence at all

	static Sequence Create();

	// Puts a step behind everything so far.
	Sequence& Append(const Tween& step);

	// Begins a step at the same time as what was put in last, be it a tween, a pause or a call.
	Sequence& Join(const Tween& step);

	// Begins a step so many seconds after the sequence's beginning.
	Sequence& Insert(float seconds, const Tween& step);

	Sequence& Pause(float seconds);

	// Called once a pass. It may end the sequence.
	Sequence& Call(std::function<void()> callback);

private:
	class Steps;

	explicit Sequence(std::shared_ptr<Steps> steps);
	Steps& Own() const;
};

} // namespace rooftop
