#pragma once

namespace rooftop {

class Container;

// Binds the boot. It begins when the container starts, so this comes last.
struct EntryPointInstaller
{
	static void InstallBindings(Container& container);

private:
	class Game;
};

} // namespace rooftop
