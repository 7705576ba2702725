#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ResourcesUtility
{
public:
	// Frees what the content holds and nobody needs any more.
	static Flow<> UnloadUnusedAssets();
};

} // namespace rooftop
