#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

// Plays what a laboratory of phones started the game for.
class ITestScenarioService
{
public:
	virtual ~ITestScenarioService() = default;

	virtual bool CanRunTestScenario() const = 0;
	virtual Flow<> RunTestScenario() = 0;
};

} // namespace rooftop
