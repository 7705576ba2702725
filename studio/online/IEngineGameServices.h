#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class IEngineGameServices
{
public:
	virtual ~IEngineGameServices() = default;

	// A failure is only logged.
	virtual Flow<> Initialize() = 0;
};

} // namespace rooftop
