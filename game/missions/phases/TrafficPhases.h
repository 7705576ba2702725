#pragma once

#include "game/city/ITrafficLightService.h"
#include "game/missions/IPhaseConfig.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

class IMissionInfo;
struct RoadSystemMask;

// No traffic around a place, such as for a fight in the road, until areas are cleared or the mission goes.
struct AddCarMovementBlockAreaPhaseConfig : IPhaseConfig
{
	SpawnPointId Center;
	float Radius = 0;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(AddCarMovementBlockAreaPhaseConfig)
};

void AddRoadBlock(SpawnPointId center, float radius, PhaseConfigs& phases);

// A part of a mission that may take place in the road.
struct RoadBlock
{
	float CarMovementBlockAreaRadius = 0; // no cars drive around the mission's start point, unless it is 0

	void BlockRoad(const IMissionInfo& mission, PhaseConfigs& phases) const;
};

// Cars drive everywhere again, whoever kept them out.
struct ClearCarMovementBlockAreasPhaseConfig : IPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(ClearCarMovementBlockAreasPhaseConfig)
};

// On these roads only cars of missions drive, until roads are reset or the mission goes.
struct SetRoadAvailabilityPhaseConfig : IPhaseConfig
{
	std::shared_ptr<const RoadSystemMask> PathMask;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetRoadAvailabilityPhaseConfig)
};

// The roads are as they were before the mission reserved any.
struct ResetRoadsPhaseConfig : IPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(ResetRoadsPhaseConfig)
};

// All traffic lights show this, until they are reset or the mission goes.
struct SetStateTrafficLightsPhaseConfig : IPhaseConfig
{
	TrafficLightState State = TrafficLightState::Stop;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetStateTrafficLightsPhaseConfig)
};

// The lights go their rounds again, in step.
struct ResetTrafficLightsPhaseConfig : IPhaseConfig
{
	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(ResetTrafficLightsPhaseConfig)
};

} // namespace rooftop
