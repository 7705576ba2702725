#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The resource "RemoteDataSettings": how this build gets on with the studio.
struct RemoteDataSettings
{
	bool BuildLoadRemoteData = true; // or else the game keeps to its own configuration

	DESCRIBED(RemoteDataSettings)
};

} // namespace rooftop
