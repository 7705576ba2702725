#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

// Brings up the phone's app services, which remote values and analytics stand on.
class IFirebaseAppService
{
public:
	virtual ~IFirebaseAppService() = default;

	virtual bool IsInitialized() const = 0;

	// Call it once, before anything uses the services. Where they can't run, the log tells why and the game goes on without.
	virtual Flow<> Initialize() = 0;
};

} // namespace rooftop
