#pragma once

#include "engine/flow/Cancellation.h"
#include "engine/flow/Flow.h"

namespace rooftop {

// Something that a laboratory of phones has the game play by itself.
class ITestScenario
{
public:
	virtual ~ITestScenario() = default;

	virtual int UniqueNumber() const = 0;
	virtual float Timeout() const { return 0; } // seconds; 0 where it may take as long as it wants
	virtual Flow<> Run(CancellationToken cancellation) = 0;
};

} // namespace rooftop
