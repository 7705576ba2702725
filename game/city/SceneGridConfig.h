/*
 * Carries the cell size of the scene grid, with a check for values read from data.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

struct SceneGridConfig
{
	float CellSize = 20; // metres

	void Check() const;

	DESCRIBED(SceneGridConfig)
};

} // namespace rooftop
