/*
 * Lets a mission hold traffic back in three ways: with stop areas, with reserved roads and with a
 * fixed state of the traffic lights. For each way, one phase makes the change in Play, which ends
 * at once, and takes it back in OnClear. A second, plain function undoes that kind of change for
 * the whole city, whichever phase made it. The configs at the end have the container build these
 * phases and pass themselves along. The phase classes keep their config by reference, so it has to
 * live as long as they do.
 */
#include "game/missions/phases/TrafficPhases.h"

#include "base/container/Container.h"
#include "base/maths/Vector3.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICarTrafficService.h"
#include "game/city/IRoadsSystemService.h"
#include "game/city/RoadSystemMask.h"
#include "game/missions/IMissionInfo.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "game/missions/phases/FunctionPhase.h"

namespace rooftop {

namespace {

class AddCarMovementBlockAreaPhase final : public FunctionPhase
{
public:
	AddCarMovementBlockAreaPhase(const AddCarMovementBlockAreaPhaseConfig& config, ICarTrafficService& traffic,
		const ISpawnPointsProvider& points)
		: FunctionPhase(config), _config(config), _traffic(traffic), _points(points) {}

private:
	Flow<> Play() override
	{
		// The area is kept so that OnClear can remove just this one and leave the areas of other
		// phases alone.
		_area = _traffic.AddStopArea(_points.Get(_config.Center).Position(), _config.Radius);
		co_return;
	}

	void OnClear() override
	{
		// Still empty if the phase is cleared without having been played.
		if (_area)
			_area->Destroy();
	}

	const AddCarMovementBlockAreaPhaseConfig& _config;
	ICarTrafficService& _traffic;
	const ISpawnPointsProvider& _points;
	Ref<SceneObject> _area;
};

// Nothing has to be taken back later, so a function is enough. ActPhase makes a phase of it in
// CreatePhase.
void ClearCarMovementBlockAreasPhase(const ClearCarMovementBlockAreasPhaseConfig&, ICarTrafficService& traffic)
{
	traffic.ClearStopAreas();
}

class SetRoadAvailabilityPhase final : public FunctionPhase
{
public:
	SetRoadAvailabilityPhase(const SetRoadAvailabilityPhaseConfig& config, IRoadsSystemService& roads)
		: FunctionPhase(config), _config(config), _roads(roads) {}

private:
	Flow<> Play() override
	{
		_roads.ReserveRoute(_config.PathMask);
		co_return;
	}
	// Opens the same mask that Play reserved, so PathMask must not change in between.
	void OnClear() override { _roads.OpenRoute(_config.PathMask); }

	const SetRoadAvailabilityPhaseConfig& _config;
	IRoadsSystemService& _roads;
};

void ResetRoadsPhase(const ResetRoadsPhaseConfig&, IRoadsSystemService& roads)
{
	// Right-turn priority is put back as well, although no phase here changes it.
	roads.ResetMasks();
	roads.ResetRightTurnPriority();
}

class SetStateTrafficLightsPhase final : public FunctionPhase
{
public:
	SetStateTrafficLightsPhase(const SetStateTrafficLightsPhaseConfig& config, ITrafficLightService& lights)
		: FunctionPhase(config), _config(config), _lights(lights) {}

private:
	Flow<> Play() override
	{
		_lights.SetAllSignals(_config.State);
		_areSet = true;
		co_return;
	}

	void OnClear() override
	{
		// Only a phase that has set the lights puts them back in step, and only once. Without the
		// flag, clearing a phase that was never played would disturb lights it had not touched.
		if (std::exchange(_areSet, false))
			_lights.SynchronizeLights();
	}

	const SetStateTrafficLightsPhaseConfig& _config;
	ITrafficLightService& _lights;
	bool _areSet = false;
};

void ResetTrafficLightsPhase(const ResetTrafficLightsPhaseConfig&, ITrafficLightService& lights)
{
	lights.SynchronizeLights();
}

} // namespace

DESCRIBE_DERIVED(AddCarMovementBlockAreaPhaseConfig, IPhaseConfig, Center, Radius)
DESCRIBE_DERIVED(ClearCarMovementBlockAreasPhaseConfig, IPhaseConfig)
DESCRIBE_DERIVED(SetRoadAvailabilityPhaseConfig, IPhaseConfig, PathMask)
DESCRIBE_DERIVED(ResetRoadsPhaseConfig, IPhaseConfig)
DESCRIBE_DERIVED(SetStateTrafficLightsPhaseConfig, IPhaseConfig, State)
DESCRIBE_DERIVED(ResetTrafficLightsPhaseConfig, IPhaseConfig)

std::shared_ptr<IPhase> AddCarMovementBlockAreaPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<AddCarMovementBlockAreaPhase>(*this);
}

void AddRoadBlock(SpawnPointId center, float radius, PhaseConfigs& phases)
{
	auto& roads = AddPhase<AddCarMovementBlockAreaPhaseConfig>(phases);
	roads.Center = center;
	roads.Radius = radius;
}

void RoadBlock::BlockRoad(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	// With a radius of 0 no phase is added at all. With 12, one phase is added that stops cars
	// within 12 of the mission's start point.
	if (CarMovementBlockAreaRadius > 0)
		AddRoadBlock(mission.MissionStartPoint(), CarMovementBlockAreaRadius, phases);
}

std::shared_ptr<IPhase> ClearCarMovementBlockAreasPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<ClearCarMovementBlockAreasPhase>>(*this);
}

std::shared_ptr<IPhase> SetRoadAvailabilityPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetRoadAvailabilityPhase>(*this);
}

std::shared_ptr<IPhase> ResetRoadsPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<ResetRoadsPhase>>(*this);
}

std::shared_ptr<IPhase> SetStateTrafficLightsPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<SetStateTrafficLightsPhase>(*this);
}

std::shared_ptr<IPhase> ResetTrafficLightsPhaseConfig::CreatePhase(Container& services) const
{
	return services.Create<ActPhase<ResetTrafficLightsPhase>>(*this);
}

} // namespace rooftop
