/*
 * Finds the channel of a signal and raises the signal to the listeners there. Declaring gives the
 * signal type an index that all buses share and puts a channel at it on this bus; firing, telling
 * and subscribing look there first, then up the parents. The nearest channel alone is used, so a
 * signal declared on both child and parent, fired on the child, doesn't reach the parent's
 * listeners.
 */
#include "base/events/SignalBus.h"

#include "base/Errors.h"
#include "base/Log.h"

namespace rooftop {

struct SignalBus::Channel : AnyEvent
{
	using AnyEvent::MakeListeners;

	explicit Channel(bool isOptional) : IsOptional(isOptional) {}

	bool IsOptional;
};

SignalBus::SignalBus(SignalBus* parent) : _parent(parent) {}

// Defined here because `Channel` is incomplete in the header, and its `unique_ptr` needs the whole
// type to delete it.
SignalBus::~SignalBus() = default;

void SignalBus::Declare(SignalType& signal, bool isOptional)
{
	static std::size_t lastPlace = 0;
	// Places start at 1, so slot 0 stays empty and an undeclared signal finds no channel there.
	if (signal.Place == 0)
		signal.Place = ++lastPlace;
	if (signal.Place >= _channels.size())
		_channels.resize(signal.Place + 1);
	if (_channels[signal.Place])
		throw DuplicateKeyException("The signal " + signal.Type.Name() + " is declared twice on one bus.");
	_channels[signal.Place] = std::make_unique<Channel>(isOptional);
}

void SignalBus::Fire(const SignalType& signal, const void* value)
{
	Channel& channel = Get(signal);
	const bool isOptional = channel.IsOptional; // a handler may end the bus
	// The address of this one pointer serves as an argument list of length one.
	if (!channel.MakeListeners().Raise(&value) && !isOptional)
		WarnOfSilence(signal);
}

void SignalBus::Tell(const SignalType& signal, const void* value, std::source_location where)
{
	Channel& channel = Get(signal);
	const bool isOptional = channel.IsOptional;
	if (!channel.MakeListeners().Tell(&value, &signal.Type, where) && !isOptional)
		WarnOfSilence(signal);
}

void SignalBus::WarnOfSilence(const SignalType& signal)
{
	Log::Current().Write(LogType::Warning, "The signal " + signal.Type.Name() + " was fired, but nobody listens.");
}

Listeners& SignalBus::ListenersOf(const SignalType& signal) { return Get(signal).MakeListeners(); }

SignalBus::Channel& SignalBus::Get(const SignalType& signal) const
{
	for (const SignalBus* bus = this; bus; bus = bus->_parent)
		if (signal.Place < bus->_channels.size() && bus->_channels[signal.Place])
			return *bus->_channels[signal.Place];
	throw InvalidOperationException(
		"The signal " + signal.Type.Name() + " is declared neither on this bus nor on its parents.");
}

} // namespace rooftop
