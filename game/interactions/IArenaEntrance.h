#pragma once

namespace rooftop {

struct ArenaId;

// Something that the player can use, and that leads into an arena.
class IArenaEntrance
{
public:
	virtual ~IArenaEntrance() = default;

	virtual const ArenaId& Arena() const = 0;
};

} // namespace rooftop
