#pragma once

#include "base/container/TypeKey.h"
#include "base/events/Event.h"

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
// They hear it at once, inside `Fire` or `Tell`, under the rules of `Event`. A type must be declared before it
// is used, here or on a parent: a bus passes on to its parent what it doesn't declare itself.
class SignalBus
{
public:
	explicit SignalBus(SignalBus* parent = nullptr);
	SignalBus(const SignalBus&) = delete;
	~SignalBus();

	// Fired while nobody listens, such a signal leaves a warning in the log.
	template<class Signal>
	void Declare() { Declare(SignalOf<Signal>, false); }

	// Declares a signal that nobody needs to hear.
	template<class Signal>
	void DeclareOptional() { Declare(SignalOf<Signal>, true); }

	// A handler's error reaches the caller, and the handlers behind it are skipped.
	template<class Signal>
	void Fire(const Signal& signal) { Fire(SignalOf<Signal>, &signal); }

	// A handler's error is logged, and the handlers behind it hear the signal all the same.
	template<class Signal>
	void Tell(const Signal& signal, std::source_location where = std::source_location::current())
	{
		Tell(SignalOf<Signal>, &signal, where);
	}

	// The handler takes the signal or nothing.
	template<class Signal, class Handler>
	Subscription Subscribe(Handler handler)
	{
		return ListenersOf(SignalOf<Signal>).Subscribe(MakeListener<Signal>(std::move(handler)));
	}

private:
	struct SignalType
	{
		const TypeKey& Type;
		std::size_t Place = 0; // the same on every bus, so that firing needs no search; 0 until it is declared
	};

	template<class Signal>
	static inline constinit SignalType SignalOf{KeyOf<Signal>};

	struct Channel;

	void Declare(SignalType& signal, bool isOptional);
	void Fire(const SignalType& signal, const void* value);
	void Tell(const SignalType& signal, const void* value, std::source_location where);
	static void WarnOfSilence(const SignalType& signal);
	Channel& Get(const SignalType& signal) const;
	Listeners& ListenersOf(const SignalType& signal);

	SignalBus* _parent;
	std::vector<std::unique_ptr<Channel>> _channels;
};

} // namespace rooftop
