/*
 * Builds cars from their configurations and keeps unused ones in a stack, so that the car returned
 * last is the first to be retrieved. Cars made for the pool outlive scene loads, whereas Spawn
 * alone doesn't arrange that.
 */
#include "game/city/cars/CarPool.h"

#include "base/random/RandomUtility.h"
#include "engine/scene/Scenes.h"
#include "game/city/CarConfiguration.h"
#include "game/city/cars/CarController.h"
#include "game/city/CarTrafficConfigurations.h"
#include "studio/scene/IGameObjectFactory.h"

namespace rooftop {

CarController& CarPool::Spawn(std::shared_ptr<const CarConfiguration> configuration) const
{
	auto& car = *_factory.Instantiate(configuration->Car->Object(), true).Find<CarController>();
	car.SetConfiguration(std::move(configuration));
	return car;
}

CarController& CarPool::Create() const
{
	CarController& car = Spawn(RandomUtility::GetRandom(_configurations.Cars));
	Scenes::Current().KeepAcrossLoads(car.Object());
	return car;
}

void CarPool::PreCreate(int amount)
{
	for (int i = 0; i < amount; ++i)
		Return(Create());
}

CarController& CarPool::Retrieve()
{
	if (_pooledCars.empty())
		return Create();
	CarController& car = *_pooledCars.back();
	_pooledCars.pop_back();
	car.Object().SetActive(true);
	// LeaveStreet doesn't heal, so a wreck would come back without health. Initialize clears
	// IsWrecked later.
	car.State.Health = car.State.MaxHealth;
	return car;
}

void CarPool::Return(CarController& car)
{
	// A second entry would hand out the same car twice.
	if (std::ranges::find(_pooledCars, &car) != _pooledCars.end())
		return;
	car.LeaveStreet();
	car.Object().SetActive(false);
	_pooledCars.push_back(&car);
}

} // namespace rooftop
