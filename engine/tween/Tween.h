#pragma once

#include "base/maths/Color.h"
#include "base/maths/Quaternion.h"
#include "base/maths/Vector2.h"
#include "engine/tween/TweenState.h"

#include <functional>
#include <memory>
#include <type_traits>

namespace rooftop {

// Something that moves by itself for a while. It runs from the moment it is made, with the first step in the next
// tween phase, and goes on whoever forgets or keeps it; a kept one can be stopped at any time, also long after its end.
//
//     Tween::To(hero, &SceneObject::Position, &SceneObject::SetPosition, goal, 0.25f).SetEase(Ease::InCirc).SetUnscaled();
//
// What it starts from is read when it begins, after its delay. Several may run on one value: the newest wins. When the
// thing that it moves is destroyed, it ends without a word.
class Tween
{
public:
	Tween() = default; // no tween at all

	// Moves a value to its end. `get` and `set` are members of the thing, or functions that take it first.
	template<class Thing, class Get, class Set, class Value>
	static Tween To(Thing& thing, Get get, Set set, Value end, float seconds)
	{
		return Of(thing, seconds, get, [set, end](Thing& thing, const auto& start, float part) {
			std::invoke(set, thing, part == 1 ? end : Mix(start, end, part));
		});
	}

	// Changes a value by a difference to the one that it starts from.
	template<class Thing, class Get, class Set, class Value>
	static Tween By(Thing& thing, Get get, Set set, Value change, float seconds)
	{
		return Of(thing, seconds, get, [set, change](Thing& thing, const auto& start, float part) {
			std::invoke(set, thing, start + change * part);
		});
	}

	// Any other way: `read` tells what it starts from, `put` brings the thing to a part of the way, mostly from 0 to 1.
	template<class Thing, class Read, class Put>
	static Tween Of(Thing& thing, float seconds, Read read, Put put);

	// A tween that belongs to no thing; see `SetTarget`.
	static Tween Run(float seconds, std::function<void(float part)> show);

	// Shakes a value `vibrato` times a second: `show` gets its distance from rest, up to `strength` to either side.
	static Tween Shake(float strength, float seconds, int vibrato, std::function<void(float distance)> show);

	// True until its end, whether it waits, runs or is a step of a sequence.
	bool IsActive() const { return _state && _state->IsActive(); }

	// Stops it where it is. Of all its callbacks only those of `OnKill` still come.
	void Kill() const;

	// Ends it as if its time had passed.
	void Complete() const;

	// Ends all tweens that move this thing, alone or in a sequence: at their ends, or back where they started.
	static void CompleteAllOf(const Referable& thing);
	static void RewindAllOf(const Referable& thing);

	// The default is OutQuad; for sequences, whose steps have eases of their own, it is Linear. A curve gives the part of
	// the way that is done, which need not end at 1.
	Tween& SetEase(Ease ease);
	Tween& SetEase(const Curve& curve);

	// The delay comes once, before the first pass.
	Tween& SetDelay(float seconds);

	// Each pass begins where the first one did; -1 is endless.
	Tween& SetLoops(int count);

	// Runs on time that the time scale leaves alone. Steps follow the clock of their sequence.
	Tween& SetUnscaled();

	// It dies with this thing too, beside those that it moves. Whoever captures `this` in a callback needs it.
	Tween& SetTarget(const Referable& thing);

	// Called when all passes are done. The tween still counts as active then.
	Tween& OnComplete(std::function<void()> callback);

	// Called when the tween has ended, completed or killed.
	Tween& OnKill(std::function<void()> callback);

protected:
	explicit Tween(std::shared_ptr<TweenState> state);

	const std::shared_ptr<TweenState>& State() const;

private:
	friend class Sequence;
	template<class Thing, class Read, class Put> class Way;

	std::shared_ptr<TweenState> _state;
};

template<class Thing, class Read, class Put>
class Tween::Way final : public TweenState
{
public:
	Way(Thing& thing, float seconds, Read read, Put put)
		: TweenState(seconds, Ease::Default), _thing(thing), _read(std::move(read)), _put(std::move(put)) {}

	bool HasLostTarget() const override { return !_thing || TweenState::HasLostTarget(); }
	bool IsOf(const AnyRef& target) const override { return _thing.IsSameAs(target) || TweenState::IsOf(target); }

private:
	void Begin() override { _start = std::invoke(_read, *_thing); }
	void Show(double seconds) override { _put(*_thing, _start, PartAt(seconds)); }
	void Restore() override { _put(*_thing, _start, 0.0f); }

	Ref<Thing> _thing;
	Read _read;
	Put _put;
	std::decay_t<std::invoke_result_t<Read&, Thing&>> _start{};
};

template<class Thing, class Read, class Put>
Tween Tween::Of(Thing& thing, float seconds, Read read, Put put)
{
	return Tween(std::make_shared<Way<Thing, Read, Put>>(thing, seconds, std::move(read), std::move(put)));
}

} // namespace rooftop
