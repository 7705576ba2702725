#pragma once

namespace rooftop {

class Container;

// Binds what reaches the phone and the studio.
struct ServicesInstaller
{
	static void InstallBindings(Container& container);
};

} // namespace rooftop
