#pragma once

#include "base/Describe.h"

namespace rooftop {

struct PlayerState
{
	Text Nickname;
	Map<std::string, bool> Tags = Empty;

	DESCRIBED(PlayerState)
};

} // namespace rooftop
