/*
 * Keeps the session's seed in the current context and rebuilds the default random service when it
 * is set.
 */
#include "base/random/RandomSeedProvider.h"

#include "base/Context.h"
#include "base/random/RandomServiceProvider.h"

#include <optional>

namespace rooftop {

static std::optional<Guid>& GuidForSession()
{
	struct OfContext
	{
		std::optional<Guid> Seed;
	};
	return Context::Current().Get<OfContext>().Seed;
}

Guid RandomSeedProvider::GuidSeed()
{
	if (!GuidForSession())
		SetGuid(Guid::New());
	return *GuidForSession();
}

void RandomSeedProvider::SetGuid(const Guid& guid)
{
	// Stored first: regenerating asks for the seed again, and with none set that would recurse
	// without end.
	GuidForSession() = guid;
	RandomServiceProvider::RegenerateDefault();
}

} // namespace rooftop
