#pragma once

#include "base/Event.h"
#include "base/TypeKey.h"

#include <cstddef>
#include <memory>
#include <utility>
#include <vector>

namespace rooftop {

// Carries signals, which are plain structs, to whoever subscribed to their type:
//
//     bus.Declare<UnitDeathSignal>();
//     _death = bus.Subscribe<UnitDeathSignal>([this](const UnitDeathSignal& signal) { Bury(*signal.Unit); });
//     bus.Fire(UnitDeathSignal{unit});
//
// They hear it at once, inside `Fire`, under the rules of `Event`. A type must be declared before it is used,
// here or on a parent: a bus passes on to its parent what it doesn't declare itself.
class SignalBus
{
public:
	explicit SignalBus(SignalBus* parent = nullptr) : _parent(parent) {}
	SignalBus(const SignalBus&) = delete;

	// Fired while nobody listens, such a signal leaves a warning in the log.
	template<class Signal>
	void Declare() { Add(PlaceOf<Signal>(), KeyOf<Signal>, false); }

	// Nobody needs to listen.
	template<class Signal>
	void DeclareOptional() { Add(PlaceOf<Signal>(), KeyOf<Signal>, true); }

	template<class Signal>
	void Fire(const Signal& signal)
	{
		const Channel& channel = Get<Signal>();
		const bool isOptional = channel.IsOptional;
		bool isHeard = channel._listeners && Listeners::Round(*channel._listeners).Tell<Signal>(signal);
		if (!isHeard && !isOptional)
			WarnOfSilence(KeyOf<Signal>);
	}

	// The handler takes the signal or nothing.
	template<class Signal, class Handler>
	Subscription Subscribe(Handler handler)
	{
		return Get<Signal>().MakeListeners().Subscribe(MakeListener<Signal>(std::move(handler)));
	}

	// For listeners that come and go by name: `Subscribe<UnitDeathSignal, &Mediator::OnDeath>(this)`. The
	// object must unsubscribe before it dies.
	template<class Signal, auto Operation>
	void Subscribe(auto* object)
	{
		Get<Signal>().MakeListeners().Add(MakeNamedListener<Operation, Signal>(AsOwner(Operation, object)));
	}

	// Harmless for a listener that isn't there.
	template<class Signal, auto Operation>
	void Unsubscribe(auto* object)
	{
		Channel* channel = Find(PlaceOf<Signal>());
		if (channel && channel->_listeners)
			channel->_listeners->Remove(AsOwner(Operation, object), &OperationKey<Operation>);
	}

private:
	struct Channel : AnyEvent
	{
		friend class SignalBus;

		explicit Channel(bool isOptional) : IsOptional(isOptional) {}

		bool IsOptional;
	};

	// Each type has its own place on every bus, so that firing needs no search.
	template<class Signal>
	static std::size_t PlaceOf()
	{
		static const std::size_t place = _placeCount++;
		return place;
	}

	void Add(std::size_t place, const TypeKey& signal, bool isOptional);

	Channel* Find(std::size_t place) const
	{
		for (const SignalBus* bus = this; bus; bus = bus->_parent)
			if (place < bus->_channels.size() && bus->_channels[place])
				return bus->_channels[place].get();
		return nullptr;
	}

	template<class Signal>
	Channel& Get() const
	{
		if (Channel* channel = Find(PlaceOf<Signal>()))
			return *channel;
		ThrowUndeclared(KeyOf<Signal>);
	}

	[[noreturn]] static void ThrowUndeclared(const TypeKey& signal);
	static void WarnOfSilence(const TypeKey& signal);

	static std::size_t _placeCount;

	SignalBus* _parent;
	std::vector<std::unique_ptr<Channel>> _channels;
};

} // namespace rooftop
