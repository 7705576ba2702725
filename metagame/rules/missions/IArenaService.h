#pragma once

namespace rooftop {

class IArenaService
{
public:
	virtual ~IArenaService() = default;

	// At every start: the player is outside, and the arenas that were configured since are added.
	virtual void RefreshArenas() = 0;
};

} // namespace rooftop
