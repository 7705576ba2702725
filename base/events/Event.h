#pragma once

#include "base/events/Listeners.h"

#include <array>

namespace rooftop {

// What all events share: their listeners, made when the first one comes.
class AnyEvent
{
public:
	AnyEvent() = default;
	AnyEvent(const AnyEvent&) = delete;
	~AnyEvent()
	{
		if (!_listeners)
			return;
		_listeners->RemoveAll();
		_listeners->Release();
	}

protected:
	Listeners& MakeListeners() const
	{
		if (!_listeners)
			_listeners = new Listeners();
		return *_listeners;
	}

	mutable Listeners* _listeners = nullptr;
};

// Something that others can listen to: `Event<IUnit&> OnSpawnUnit;`. Those hear a raise who were subscribed
// when it began and still are, in order of subscription. A handler takes all arguments or none. As a
// `const Event<IUnit&>&` it can be heard, but not raised.
template<class... Args>
class Event : public AnyEvent
{
public:
	template<class Handler>
	Subscription Subscribe(Handler handler) const
	{
		return MakeListeners().Subscribe(MakeListener<Args...>(std::move(handler)));
	}

	// A handler's error reaches the caller, and the handlers behind it are skipped.
	void Raise(const Args&... args)
	{
		if (_listeners)
			_listeners->Raise(std::array<const void*, sizeof...(Args)>{&args...}.data());
	}

	// A handler's error is logged, and the handlers behind it hear the event all the same.
	void Tell(const Args&... args, std::source_location where = std::source_location::current())
	{
		if (_listeners)
			_listeners->Tell(std::array<const void*, sizeof...(Args)>{&args...}.data(), nullptr, where);
	}

private:
	template<class T>
	friend class Property;

	void RaiseAnew(const Args&... args)
	{
		if (_listeners)
			_listeners->EndRounds();
		Raise(args...);
	}

	void RaiseForNewest(const Args&... args) const
	{
		_listeners->RaiseForNewest(std::array<const void*, sizeof...(Args)>{&args...}.data());
	}
};

} // namespace rooftop
