/*
 * Holds references to mission cars and to at most one that hides from a chase; a later hiding car
 * takes that place, though the earlier stays listed.
 */
#pragma once

#include "game/city/IMissionCarsRepository.h"

namespace rooftop {

class MissionCarsRepository final : public IMissionCarsRepository
{
public:
	Ref<ICar> HidingFromChaseCar() const override { return _hidingFromChaseCar; }
	const Collection<Ref<ICar>>& MissionCars() const override { return _missionCars; }

	void Add(ICar& car, bool hidingFromChase) override;
	void Remove(ICar& car) override;
	void Clear() override;

private:
	Ref<ICar> _hidingFromChaseCar;
	Collection<Ref<ICar>> _missionCars;
};

} // namespace rooftop
