/*
 * Keeps the list of mission cars and, apart from it, the one that hides from a chase.
 */
#include "game/city/cars/MissionCarsRepository.h"

#include "game/city/ICar.h"

namespace rooftop {

void MissionCarsRepository::Add(ICar& car, bool hidingFromChase)
{
	if (hidingFromChase)
		_hidingFromChaseCar = car;
	_missionCars.Add(car);
}

void MissionCarsRepository::Remove(ICar& car)
{
	_missionCars.Remove(car);
	// Removing some other car must not forget the hiding one.
	if (_hidingFromChaseCar == Ref<ICar>(car))
		_hidingFromChaseCar = nullptr;
}

void MissionCarsRepository::Clear()
{
	_missionCars.Clear();
	_hidingFromChaseCar = nullptr;
}

} // namespace rooftop
