#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

// Missions beside the campaign, such as camps and portals. Each family clears its missions when the scene is left.
class IMissionFamily
{
public:
	virtual ~IMissionFamily() = default;

	virtual Flow<> ClearMissions() = 0;
};

} // namespace rooftop
