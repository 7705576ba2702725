#pragma once

namespace rooftop {

class Container;

// Binds what stands between the windows and the game, one mediator a window.
struct ViewMediatorInstaller
{
	static void InstallBindings(Container& container);
};

} // namespace rooftop
