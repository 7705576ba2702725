/*
 * Saves the player's nickname and a map of named flags.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct PlayerState
{
	Text Nickname;
	Map<std::string, bool> Tags = Empty;

	DESCRIBED(PlayerState)
};

} // namespace rooftop
