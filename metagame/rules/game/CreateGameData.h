#pragma once

#include "metagame/core/ApplicationStoreName.h"

namespace rooftop {

// What a new game must know of the device and the client.
struct CreateGameData
{
	Text DeviceId;
	ApplicationStoreName ApplicationStore = ApplicationStoreName::Apple;
	Text ClientVersion;
};

} // namespace rooftop
