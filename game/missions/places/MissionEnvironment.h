#pragma once

#include "base/records/Owned.h"
#include "engine/scene/Component.h"

namespace rooftop {

class PlayerEntryPoint;
struct MissionConfig;

// The top of a mission's template: what stands below it is there for as long as the mission is.
class MissionEnvironment : public Component
{
public:
	Ref<PlayerEntryPoint> EntryPoint; // if the mission has one
	Owned<rooftop::MissionConfig> MissionConfig;

	DESCRIBED(MissionEnvironment)
};

} // namespace rooftop
