/*
 * Holds the current context's default random service, made on first use.
 */
#include "base/random/RandomServiceProvider.h"

#include "base/Context.h"
#include "base/random/DefaultRandomService.h"
#include "base/random/RandomSeedProvider.h"

namespace rooftop {

static std::shared_ptr<IRandomService>& DefaultService()
{
	struct OfContext
	{
		std::shared_ptr<IRandomService> Service;
	};
	return Context::Current().Get<OfContext>().Service;
}

const std::shared_ptr<IRandomService>& RandomServiceProvider::GetDefault()
{
	if (!DefaultService())
		RegenerateDefault();
	return DefaultService();
}

// Where no seed exists yet, asking for it already regenerates the service once; this assignment
// then replaces that one by its equal.
void RandomServiceProvider::RegenerateDefault() { DefaultService() = Create(RandomSeedProvider::Seed()); }

void RandomServiceProvider::Reseed(int seed)
{
	// The cast holds because `Create` makes no other type. The assignment overwrites the generator
	// inside the existing object.
	static_cast<DefaultRandomService&>(*GetDefault()) = DefaultRandomService(seed);
}

std::shared_ptr<IRandomService> RandomServiceProvider::Create(int seed)
{
	return std::make_shared<DefaultRandomService>(seed);
}

} // namespace rooftop
