#pragma once

namespace rooftop {

class Container;

// Binds the game's own services. Their order is the one in which they are initialised.
struct GlobalInstaller
{
	static void InstallBindings(Container& container);
};

} // namespace rooftop
