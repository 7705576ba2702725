/*
 * The part of the bus that needs no templates: it makes the channel of a declared signal, throws
 * for types declared twice or not at all, and warns of unheard ones.
 */
#include "base/SignalBus.h"

#include "base/Errors.h"
#include "base/Log.h"

namespace rooftop {

std::size_t SignalBus::_placeCount = 0;

void SignalBus::Add(std::size_t place, const TypeKey& signal, bool isOptional)
{
	// Places are numbered across all buses, so gaps stay null here and `Find` goes on to the
	// parent.
	if (place >= _channels.size())
		_channels.resize(place + 1);
	if (_channels[place])
		throw DuplicateKeyException("The signal " + signal.Name() + " is declared twice on one bus.");
	_channels[place] = std::make_unique<Channel>(isOptional);
}

void SignalBus::ThrowUndeclared(const TypeKey& signal)
{
	throw InvalidOperationException(
		"The signal " + signal.Name() + " is declared neither on this bus nor on its parents.");
}

void SignalBus::WarnOfSilence(const TypeKey& signal)
{
	Log::Current().Write(LogType::Warning, "The signal " + signal.Name() + " was fired, but nobody listens.");
}

} // namespace rooftop
