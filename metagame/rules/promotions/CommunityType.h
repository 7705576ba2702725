/*
 * Names the social networks and fixes the number of each one.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

enum class CommunityType
{
	Facebook = 0,
	Instagram = 1,
	Telegram = 2,
};
ENUM(CommunityType, Facebook, Instagram, Telegram)

} // namespace rooftop
