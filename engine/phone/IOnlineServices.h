#pragma once

#include "engine/flow/Task.h"

namespace rooftop {

// The core on which the engine's online services stand.
class IOnlineServices
{
public:
	static IOnlineServices& Current();
	virtual ~IOnlineServices() = default;

	virtual Task<> Initialize() = 0;
};

} // namespace rooftop
