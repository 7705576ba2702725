#pragma once

namespace rooftop {

class DebugOptions;

// A page of options by which testers change the running game. What they pick there isn't saved, but what it changes is.
class ICheatOptions
{
public:
	virtual ~ICheatOptions() = default;

	// Asked each time that somebody looks, so the list may change. Values are read later, each by itself.
	virtual void ListOptions(DebugOptions& options) = 0;
};

} // namespace rooftop
