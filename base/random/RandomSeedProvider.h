#pragma once

#include "base/Guid.h"

namespace rooftop {

// The seed of the session's default random service: made on first use, and set to replay a recorded session.
class RandomSeedProvider
{
public:
	static Guid GuidSeed();
	static int Seed() { return GuidSeed().Hash(); }

	// The default random service starts anew from this seed, also when it is the old one.
	static void SetGuid(const Guid& guid);
};

} // namespace rooftop
