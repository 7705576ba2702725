#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The resource "RemoteDataSettings": whether this build loads the values that the studio can change from afar.
struct RemoteDataSettings
{
	bool BuildLoadRemoteData = true; // or else the game keeps to its own configuration

	DESCRIBED(RemoteDataSettings)
};

} // namespace rooftop
