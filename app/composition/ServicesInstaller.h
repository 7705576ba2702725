#pragma once

#include "base/records/Describe.h"
#include "engine/scene/Component.h"

namespace rooftop {

// Stands in the scene that is loaded once and binds what reaches the phone and the studio.
class ServicesInstaller : public Component
{
public:
	bool BuildLoadRemoteData = true; // or else the game keeps to its own configuration

	// Before the container starts.
	void InstallBindings(Container& container) const;

	DESCRIBED(ServicesInstaller)
};

} // namespace rooftop
