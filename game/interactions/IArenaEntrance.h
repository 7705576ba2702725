#pragma once

namespace rooftop {

struct ArenaId;

// What of the things that the player can use leads into an arena.
class IArenaEntrance
{
public:
	virtual ~IArenaEntrance() = default;

	virtual const ArenaId& Arena() const = 0;
};

} // namespace rooftop
