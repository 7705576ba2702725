#pragma once

#include "base/random/IRandomService.h"

#include <memory>

namespace rooftop {

// The default random service, one a context. Who keeps a service past a new seed goes on with its old
// numbers.
class RandomServiceProvider
{
public:
	static const std::shared_ptr<IRandomService>& GetDefault();

	// Replaces the default service by one that starts from the session's seed.
	static void RegenerateDefault();

	// The same service goes on from another seed, also for those who keep it.
	static void Reseed(int seed);

	// Makes a service of its own, which starts from this seed.
	static std::shared_ptr<IRandomService> Create(int seed);
};

} // namespace rooftop
