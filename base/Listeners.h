#pragma once

#include "base/Subscription.h"

#include <bit>
#include <cstdint>
#include <type_traits>
#include <utility>
#include <vector>

// What events, observable values and signals are made of. They share one rule: those hear a raise who were
// subscribed when it began and still are, in order of subscription.

namespace rooftop {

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
		: Closure{[](Closure* closure) { delete static_cast<ClosureOf*>(closure); }}, Function(std::move(handler))
	{
	}

	Handler Function;
};

struct Listener
{
	void* Target;                    // the object, the closure, or a handler that fits in here
	void (*Call)();                  // really a `CallOf<Args...>`; null once the listener is removed
	const void* Operation = nullptr; // together with the target the key of a listener that is removed by name
	std::uint64_t Number = 0;

	static char IsClosure;           // the `Operation` of closures
};

// The listeners of one event. Lives as long as the event, a subscription or a raise needs it.
class Listeners
{
public:
	class Round;

	Listeners() = default;
	Listeners(const Listeners&) = delete;

	std::uint64_t Add(Listener listener);
	Subscription Subscribe(const Listener& listener) { return Subscription(*this, Add(listener)); }
	void Remove(std::uint64_t number);
	void Remove(const void* target, const void* operation); // the one added last; none is harmless
	void RemoveAll();

	// Raises that still run reach nobody any more.
	void EndRounds();

	void Hold() { ++_users; }
	void Release();

private:
	void MarkRemoved(Listener& listener);
	void TidyUp();

	std::vector<Listener> _items; // in order of subscription, so ordered by number too
	std::uint64_t _lastNumber = 0;
	Round* _round = nullptr;      // the innermost raise that runs
	Closure* _removed = nullptr;  // may still run, so they are freed when no raise runs
	std::uint32_t _users = 1;
	bool _isUntidy = false;
};

template<class... Args>
using CallOf = void (*)(void* target, const Args&... args);

// One raise. Handlers may add and remove listeners, raise again, throw and destroy the event.
class Listeners::Round
{
public:
	explicit Round(Listeners& listeners, std::size_t first = 0)
		: _listeners(listeners), _first(first), _end(listeners._items.size()), _outer(listeners._round)
	{
		listeners._round = this;
	}
	Round(const Round&) = delete;
	~Round()
	{
		_listeners._round = _outer;
		if (!_outer && _listeners._isUntidy)
			_listeners.TidyUp();
	}

	// Only the one that was added last.
	static Round OfNewest(Listeners& listeners) { return Round(listeners, listeners._items.size() - 1); }

	// Whether anybody was there to hear it.
	template<class... Args>
	bool Tell(const Args&... args)
	{
		bool isHeard = false;
		Listeners& listeners = _listeners;
		for (std::size_t i = _first; i < _end; ++i)
		{
			const Listener& listener = listeners._items[i];
			if (!listener.Call)
				continue;
			isHeard = true;
			reinterpret_cast<CallOf<Args...>>(listener.Call)(listener.Target, args...);
		}
		return isHeard;
	}

private:
	friend class Listeners;

	Listeners& _listeners;
	std::size_t _first;
	std::size_t _end;
	Round* _outer;
};

// A handler takes all arguments or none.
template<class Handler, class... Args>
concept CanHear = requires(Handler& handler, const Args&... args) { handler(args...); }
	|| requires(Handler& handler) { handler(); };

template<class Handler, class... Args>
void Hear(Handler&& handler, Args&... args)
{
	if constexpr (requires { handler(args...); })
		handler(args...);
	else
		handler();
}

template<class... Args, class Handler>
	requires CanHear<Handler, Args...>
Listener MakeListener(Handler handler)
{
	// Most handlers capture `this` alone. One that changes itself needs a place to stay.
	constexpr bool isConstant = CanHear<const Handler, Args...>;
	if constexpr (sizeof(Handler) == sizeof(void*) && std::is_trivially_copyable_v<Handler> && isConstant)
	{
		CallOf<Args...> call = [](void* target, const Args&... args) {
			Hear(std::bit_cast<Handler>(target), args...);
		};
		return {std::bit_cast<void*>(handler), reinterpret_cast<void (*)()>(call)};
	}
	else
	{
		CallOf<Args...> call = [](void* target, const Args&... args) {
			Hear(static_cast<ClosureOf<Handler>*>(target)->Function, args...);
		};
		auto* closure = new ClosureOf<Handler>(std::move(handler));
		return {closure, reinterpret_cast<void (*)()>(call), &Listener::IsClosure};
	}
}

// One address for each operation. Pointers to functions wouldn't do: equal functions may be merged. Not
// constant, since equal constants may be merged too.
template<auto Operation>
inline char OperationKey;

// The object as the operation's class sees it: one address, wherever in the chain of bases the caller stands.
template<class Function, class Owner>
Owner* AsOwner(Function Owner::*, std::type_identity_t<Owner>* object) { return object; }

template<auto Operation, class... Args, class Owner>
Listener MakeNamedListener(Owner* owner)
{
	CallOf<Args...> call = [](void* target, const Args&... args) {
		Owner& object = *static_cast<Owner*>(target);
		if constexpr (requires { (object.*Operation)(args...); })
			(object.*Operation)(args...);
		else
			(object.*Operation)();
	};
	return {owner, reinterpret_cast<void (*)()>(call), &OperationKey<Operation>};
}

} // namespace rooftop
