#pragma once

#include "base/records/ContentReader.h"
#include "game/missions/phases/ReachPointPhase.h"

namespace rooftop {

struct DeliveryPointConfig
{
	SpawnPointId Point;
	List<GameObjectTransformConfig> Indicators = Empty;     // what stands there meanwhile
	List<Owned<IPhaseAction>> PhaseCompleteActions = Empty; // what happens when the player is there

	DESCRIBED(DeliveryPointConfig)
};

// Where somebody picks something up, and where he brings it: a mission of its own, or a stage of one.
struct DeliveryRoute
{
	bool IsStartPointDisabled = false; // he has it already
	SpawnPointId StartPoint;           // without one it is where the mission stands
	List<GameObjectTransformConfig> SpawnPointIndicators = Empty; // what stands at the start point
	bool HasDeliveryTime = false;
	float DeliveryTime = 0;            // seconds from the start point to the end
	float DetectDistance = 0;          // metres
	bool DisableProgressView = false;
	List<DeliveryPointConfig> PathPoints = Empty;

	void AddWayToStart(const IMissionInfo& mission, PhaseConfigs& phases) const;
	void AddRoute(const IMissionInfo& mission, PhaseConfigs& phases) const;
	void Check(ContentReader& reader) const;
};

} // namespace rooftop
