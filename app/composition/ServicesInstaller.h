#pragma once

namespace rooftop {

class Container;

// Binds what reaches the phone and the studio.
struct ServicesInstaller
{
	bool BuildLoadRemoteData = true; // or else the game keeps to its own configuration

	void InstallBindings(Container& container) const;
};

} // namespace rooftop
