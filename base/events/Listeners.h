#pragma once

#include "base/events/Subscription.h"

#include <bit>
#include <cstdint>
#include <source_location>
#include <type_traits>
#include <utility>
#include <vector>

// What events, observable values and signals are made of. They share one rule: those hear a raise who were
// subscribed when it began and still are, in order of subscription.

namespace rooftop {

struct TypeKey;

// Where the arguments of a raise stand, so that raising is compiled once and not for every event.
using Arguments = const void* const*;

// A handler that owns something and therefore stands in memory of its own.
struct Closure
{
	void (*Free)(Closure* closure);
	Closure* NextRemoved = nullptr;
};

template<class Handler>
struct ClosureOf : Closure
{
	explicit ClosureOf(Handler handler)
		: Closure{[](Closure* closure) { delete static_cast<ClosureOf*>(closure); }},
		  Function(std::move(handler)) {}

	Handler Function;
};

struct Listener
{
	static constexpr std::uint64_t EveryRound = ~std::uint64_t(0);

	void* Target;                         // the object, the closure, or a handler that fits in here
	void (*Call)(void* target, Arguments arguments);
	const void* Operation = nullptr;      // with the target the key of one that is removed by name
	std::uint64_t Number = 0;
	std::uint64_t LastRound = EveryRound; // that it hears; less once it is removed

	static char IsClosure;                // the `Operation` of closures
};

// The listeners of one event. Lives as long as the event, a subscription or a raise needs it.
class Listeners
{
public:
	Listeners() = default;
	Listeners(const Listeners&) = delete;

	std::uint64_t Add(Listener listener);
	Subscription Subscribe(const Listener& listener);
	void Remove(std::uint64_t number);
	void RemoveAll();

	// Removes the one added last by this name, if there is one. Raises that still run reach it nevertheless.
	void RemoveFromNextRound(const void* target, const void* operation);

	// Answers whether anybody was there to hear it. Handlers may add and remove listeners, raise again, throw and
	// destroy the event.
	bool Raise(Arguments arguments) { return Raise(0, arguments); }

	// Like `Raise`, but a handler's error is logged, with the signal's name if there is one and the place that
	// told it, and the next handler is called.
	bool Tell(Arguments arguments, const TypeKey* signal, std::source_location where);

	void RaiseForNewest(Arguments arguments) { Raise(_items.size() - 1, arguments); }

	// Raises that still run reach nobody any more.
	void EndRounds() { _lastEndedRound = _lastRound; }

	void Hold() { ++_users; }
	void Release();

private:
	bool Raise(std::size_t first, Arguments arguments);
	template<class Call>
	bool Run(std::size_t first, const Call& call);
	void Remove(std::vector<Listener>::iterator listener, std::uint64_t lastRound);
	void MarkRemoved(Listener& listener, std::uint64_t lastRound = 0);
	void TidyUp();
	void FreeRemoved();

	std::vector<Listener> _items; // in order of subscription, so ordered by number too
	std::uint64_t _lastNumber = 0;
	std::uint64_t _lastRound = 0; // each raise is a round
	std::uint64_t _lastEndedRound = 0;
	Closure* _removed = nullptr;  // may still run, so they are freed when no raise runs
	std::uint32_t _running = 0;   // raises, one inside the other
	std::uint32_t _users = 1;
	bool _isUntidy = false;
};

// How the handlers of one kind of event are called. They take all arguments or none.
template<class Places, class... Args>
struct Signature;

template<std::size_t... Place, class... Args>
struct Signature<std::index_sequence<Place...>, Args...>
{
	template<class Handler>
	static void Call(Handler&& handler, Arguments arguments)
	{
		if constexpr (requires(const Args&... args) { handler(args...); })
			handler(static_cast<const Args&>(
				*static_cast<std::remove_reference_t<Args>*>(const_cast<void*>(arguments[Place])))...);
		else
			handler();
	}

	template<class Handler>
	static void CallInPlace(void* target, Arguments arguments)
	{
		Call(std::bit_cast<const Handler>(target), arguments);
	}

	template<class Handler>
	static void CallClosure(void* target, Arguments arguments)
	{
		Call(static_cast<ClosureOf<Handler>*>(target)->Function, arguments);
	}

	// Most handlers capture `this` alone and fit into a pointer. One that changes itself needs a place.
	template<class Handler>
	static constexpr bool IsInPlace = sizeof(Handler) == sizeof(void*) && std::is_trivially_copyable_v<Handler>
		&& (requires(const Handler& same, const Args&... args) { same(args...); }
			|| requires(const Handler& same) { same(); });
};

template<class... Args, class Handler>
Listener MakeListener(Handler handler)
{
	using Calls = Signature<std::index_sequence_for<Args...>, Args...>;
	if constexpr (std::is_same_v<Handler, Listener>)
		return handler;
	else if constexpr (Calls::template IsInPlace<Handler>)
		return {std::bit_cast<void*>(handler), Calls::template CallInPlace<Handler>};
	else
		return {new ClosureOf<Handler>(std::move(handler)), Calls::template CallClosure<Handler>,
			&Listener::IsClosure};
}

} // namespace rooftop
