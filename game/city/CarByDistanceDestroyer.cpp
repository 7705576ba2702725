/*
 * Compares the player's distance from its own object with a limit and gives the car up once it is
 * exceeded. Until Initialize has set a car, Update returns without touching the other pointers.
 */
#include "game/city/CarByDistanceDestroyer.h"

#include "engine/scene/SceneObject.h"
#include "game/city/ICar.h"
#include "game/city/ICarTrafficService.h"
#include "game/city/IMissionCarsRepository.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(CarByDistanceDestroyer, Component)

void CarByDistanceDestroyer::Initialize(float distanceToDestroy, const IPlayerProvider& player, ICar& carToDestroy,
	ICarTrafficService& traffic, IMissionCarsRepository& missionCars)
{
	_distance = distanceToDestroy;
	_player = &player;
	_car = carToDestroy;
	_traffic = &traffic;
	_missionCars = &missionCars;
}

void CarByDistanceDestroyer::Update()
{
	const IUnit* player = _car ? _player->Player() : nullptr;
	if (!player || Distance(player->Body().Position(), Object().Position()) <= _distance)
		return;
	// Emptied before the car goes, so that later updates stop at the test above. The repository
	// forgets the car first, while the reference still holds.
	ICar& car = *std::exchange(_car, nullptr);
	_missionCars->Remove(car);
	_traffic->Destroy(car);
}

} // namespace rooftop
