#pragma once

namespace rooftop {

enum class CinematicType
{
	ChaseCarMission = 0,
};

} // namespace rooftop
