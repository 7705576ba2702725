#pragma once

namespace rooftop {

class Container;

// Binds what moves units.
struct MovementInstaller
{
	static void InstallBindings(Container& container);
};

} // namespace rooftop
