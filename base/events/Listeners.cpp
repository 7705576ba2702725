/*
 * Runs the raises of one event and keeps its list usable while handlers change it. Each raise is a
 * numbered round, and a listener holds the last round that it may hear. Removal during a raise
 * just lowers that number; the outermost raise erases the marked entries and frees their closures
 * as it ends. The object deletes itself once it has no users and no raise runs.
 */
#include "base/events/Listeners.h"

#include "base/Log.h"
#include "base/container/TypeKey.h"

#include <algorithm>

namespace rooftop {

char Listener::IsClosure;

bool Listeners::Raise(std::size_t first, Arguments arguments)
{
	return Run(first, [arguments](const Listener& listener) { listener.Call(listener.Target, arguments); });
}

bool Listeners::Tell(Arguments arguments, const TypeKey* signal, std::source_location where)
{
	return Run(0, [&](const Listener& listener) {
		try
		{
			listener.Call(listener.Target, arguments);
		}
		catch (...)
		{
			Log::Current().WriteException(std::current_exception(), signal ? signal->Name() : "", where);
		}
	});
}

template<class Call>
bool Listeners::Run(std::size_t first, const Call& call)
{
	struct Running
	{
		Listeners& Of;
		explicit Running(Listeners& listeners) : Of(listeners) { ++Of._running; }
		~Running()
		{
			// Tidying may delete the listeners, so nothing of theirs is touched afterwards.
			if (--Of._running == 0 && Of._isUntidy)
				Of.TidyUp();
		}
	} running(*this);

	const std::uint64_t round = ++_lastRound;
	// What a handler adds lands at this index or behind it and stays out of this round. Nothing is
	// erased while `_running` is above 0, so the indices before it stay valid.
	const std::size_t end = _items.size();
	bool isHeard = false;
	for (std::size_t i = first; i < end && round > _lastEndedRound; ++i)
	{
		const Listener& listener = _items[i];
		if (round > listener.LastRound)
			continue;
		isHeard = true;
		// A handler that subscribes may make `_items` move, so `listener` isn't read after the
		// call.
		call(listener);
	}
	return isHeard;
}

std::uint64_t Listeners::Add(Listener listener)
{
	listener.Number = ++_lastNumber;
	_items.push_back(listener);
	return listener.Number;
}

Subscription Listeners::Subscribe(const Listener& listener) { return Subscription(*this, Add(listener)); }

void Listeners::Remove(std::uint64_t number)
{
	// Numbers only grow and join at the end, which keeps the list sorted for this search.
	auto found = std::lower_bound(_items.begin(), _items.end(), number,
		[](const Listener& listener, std::uint64_t wanted) { return listener.Number < wanted; });
	if (found != _items.end() && found->Number == number)
		Remove(found, 0);
}

void Listeners::RemoveFromNextRound(const void* target, const void* operation)
{
	auto found = std::find_if(_items.rbegin(), _items.rend(), [=](const Listener& listener) {
		return listener.LastRound == Listener::EveryRound && listener.Target == target
			&& listener.Operation == operation;
	});
	// With `_lastRound` at 5, running rounds up to 5 still reach the listener, and round 6 skips
	// it.
	if (found != _items.rend())
		Remove(std::prev(found.base()), _lastRound);
}

void Listeners::Remove(std::vector<Listener>::iterator listener, std::uint64_t lastRound)
{
	MarkRemoved(*listener, lastRound);
	_isUntidy = _running > 0;
	if (_isUntidy)
		return;
	_items.erase(listener);
	FreeRemoved();
}

void Listeners::RemoveAll()
{
	for (Listener& listener : _items)
		MarkRemoved(listener);
	TidyUp();
}

void Listeners::Release()
{
	if (--_users == 0)
		TidyUp();
}

void Listeners::MarkRemoved(Listener& listener, std::uint64_t lastRound)
{
	// A listener may be marked twice, but its closure must join the list only once.
	const bool wasThere = listener.LastRound == Listener::EveryRound;
	listener.LastRound = std::min(listener.LastRound, lastRound);
	if (!wasThere || listener.Operation != &Listener::IsClosure)
		return;
	auto* closure = static_cast<Closure*>(listener.Target);
	closure->NextRemoved = std::exchange(_removed, closure);
}

void Listeners::TidyUp()
{
	_isUntidy = _running > 0;
	if (_isUntidy)
		return;

	std::erase_if(_items, [](const Listener& listener) { return listener.LastRound != Listener::EveryRound; });
	FreeRemoved();
}

void Listeners::FreeRemoved()
{
	// What a closure owns may end further subscriptions of ours, so the list is in order before, and kept
	// until after.
	++_users;
	// A closure leaves the list before it is freed, since freeing it may lead back here through
	// `Remove`.
	while (Closure* closure = _removed)
	{
		_removed = closure->NextRemoved;
		closure->Free(closure);
	}
	if (--_users == 0)
		delete this;
}

} // namespace rooftop
