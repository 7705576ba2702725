/*
 * Names the kinds of cinematic, for use in described records.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

enum class CinematicType
{
	ChaseCarMission = 0,
};
ENUM(CinematicType, ChaseCarMission)

} // namespace rooftop
