#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The application store from which the game was installed.
enum class ApplicationStoreName
{
	Apple = 0,
	Google = 1,
};
ENUM(ApplicationStoreName, Apple, Google)

} // namespace rooftop
