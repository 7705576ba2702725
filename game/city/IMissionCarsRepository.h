#pragma once

#include "base/Ref.h"
#include "base/events/Collection.h"

namespace rooftop {

class ICar;

// The cars of the mission that is being played.
class IMissionCarsRepository
{
public:
	virtual ~IMissionCarsRepository() = default;

	virtual Ref<ICar> HidingFromChaseCar() const = 0; // the car that the others chase
	virtual const Collection<Ref<ICar>>& MissionCars() const = 0;

	virtual void Add(ICar& car, bool hidingFromChase) = 0;
	virtual void Remove(ICar& car) = 0;
	virtual void Clear() = 0;
};

} // namespace rooftop
