#pragma once

#include "base/ids/PoolableElementId.h"

namespace rooftop {

// The pools of effects that many show.
struct SpawnerConstants
{
	static constexpr const char* DustLandEffect = "dustLandEffect";
	static constexpr const char* VampirismEffect = "vampirismEffect";
	static constexpr const char* HealthEffect = "healthEffect";
	static constexpr const char* DefendEffect = "defendEffect";
};

} // namespace rooftop
