#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

// Takes down everything that belongs to the scene and to what is played there.
class IEnvironmentCleanupService
{
public:
	virtual ~IEnvironmentCleanupService() = default;

	virtual Flow<> PrepareForNewScene() = 0;
};

} // namespace rooftop
