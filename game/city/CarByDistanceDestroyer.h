#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

class ICar;
class ICarTrafficService;
class IMissionCarsRepository;
class IPlayerProvider;

// Takes a mission's car away as soon as the player has left it so far behind. It is added to the car's body.
class CarByDistanceDestroyer : public Component
{
public:
	void Initialize(float distanceToDestroy, const IPlayerProvider& player, ICar& carToDestroy,
		ICarTrafficService& traffic, IMissionCarsRepository& missionCars);
	void Update() override;

	DESCRIBED(CarByDistanceDestroyer)

private:
	float _distance = 0;
	const IPlayerProvider* _player = nullptr;
	Ref<ICar> _car; // until it is gone
	ICarTrafficService* _traffic = nullptr;
	IMissionCarsRepository* _missionCars = nullptr;
};

} // namespace rooftop
