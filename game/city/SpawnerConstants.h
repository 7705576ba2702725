#pragma once

#include "base/ids/PoolableElementId.h"

namespace rooftop {

// Pools of effects that many parts of the game show.
struct SpawnerConstants
{
	static constexpr const char* DustLandEffect = "dustLandEffect";
	static constexpr const char* VampirismEffect = "vampirismEffect";
	static constexpr const char* HealthEffect = "healthEffect";
	static constexpr const char* DefendEffect = "defendEffect";
};

} // namespace rooftop
