#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

// Missions beside the campaign, such as camps and portals. Each family is asked to leave with its scene.
class IMissionFamily
{
public:
	virtual ~IMissionFamily() = default;

	virtual Flow<> ClearMissions() = 0;
};

} // namespace rooftop
