#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Where a car may drive: there is a mask of the roads for each type.
enum class CarType
{
	Base = 0,
	Fast = 1,
	Slow = 2,
	Mission = 3,
};
ENUM(CarType, Base, Fast, Slow, Mission)

} // namespace rooftop
