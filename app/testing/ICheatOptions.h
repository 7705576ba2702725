#pragma once

namespace rooftop {

// A page of options by which testers change the running game.
class ICheatOptions
{
public:
	virtual ~ICheatOptions() = default;
};

} // namespace rooftop
