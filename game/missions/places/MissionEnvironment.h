#pragma once

#include "engine/scene/Component.h"
#include "game/missions/IPhaseConfig.h"

namespace rooftop {

class PlayerEntryPoint;

// The top of a mission's template: what stands below it is there for as long as the mission is.
class MissionEnvironment : public Component
{
public:
	Ref<PlayerEntryPoint> EntryPoint;          // if the mission has one
	List<Owned<IPhaseConfig>> Phases = Empty; // in the order in which they are played

	DESCRIBED(MissionEnvironment)
};

} // namespace rooftop
