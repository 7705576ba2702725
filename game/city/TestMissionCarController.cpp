/*
 * Reserves a route, sends one mission car onto it and can hold all traffic lights at stop.
 * StopMission gives back the route and the lights and leaves the car as a wreck.
 */
#include "game/city/TestMissionCarController.h"

#include "base/Errors.h"
#include "base/container/Container.h"
#include "game/city/CarConfiguration.h"
#include "game/city/ICar.h"
#include "game/city/ICarTrafficService.h"
#include "game/city/IRoadsSystemService.h"
#include "game/city/ITrafficLightService.h"
#include "game/city/RoadSystemMask.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(TestMissionCarController, Component, CarForMissions, MissionPath, DisableTrafficLights)

void TestMissionCarController::Construct(ICarTrafficService& traffic, IRoadsSystemService& roads,
	ITrafficLightService& lights, const IPlayerProvider& player)
{
	_traffic = &traffic;
	_roads = &roads;
	_lights = &lights;
	_player = &player;
}

void TestMissionCarController::StartMission()
{
	// Checked before anything is changed, so that a failed start leaves no route reserved.
	const IUnit* player = _player->Player();
	if (!player)
		throw InvalidOperationException("The test car needs a hero, far from whom it begins.");
	// Comes before the spawn, so that the restriction already holds when a road is chosen for the
	// car.
	_roads->ReserveRoute(MissionPath);
	_missionCar = _traffic->SpawnCarFar(CarForMissions, player->Body().Position());
	if (DisableTrafficLights)
		_lights->SetAllSignals(TrafficLightState::Stop);
}

void TestMissionCarController::StopMission()
{
	_roads->OpenRoute(MissionPath);
	if (DisableTrafficLights)
		_lights->SynchronizeLights();
	// The reference is empty if no start came before or the car has been destroyed meanwhile.
	if (_missionCar)
		_missionCar->Status().IsWrecked = true;
}

} // namespace rooftop
