/*
 * Gives out an ArenaSet by value; callers need its full definition.
 */
#pragma once

namespace rooftop {

class ArenaSet;

class IArenaSetProvider
{
public:
	virtual ~IArenaSetProvider() = default;

	virtual ArenaSet Get() const = 0;
};

} // namespace rooftop
