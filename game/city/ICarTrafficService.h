#pragma once

#include <memory>

namespace rooftop {

class ICar;
class SceneObject;
struct CarConfiguration;
struct Vector3;

// The cars that drive about.
class ICarTrafficService
{
public:
	virtual ~ICarTrafficService() = default;

	// Cars of missions. Whoever spawns one must destroy it.
	virtual ICar& SpawnCarFar(std::shared_ptr<const CarConfiguration> car, const Vector3& playerPosition) = 0;
	virtual ICar& SpawnCarClose(std::shared_ptr<const CarConfiguration> car, const Vector3& playerPosition) = 0;
	virtual ICar& SpawnCarForChase(std::shared_ptr<const CarConfiguration> car, ICar& forwardCar) = 0;
	virtual void Destroy(ICar& missionCar) = 0;

	// Only cars of missions drive or appear within the radius, until whoever closed it destroys the area.
	virtual SceneObject& AddStopArea(const Vector3& center, float radius) = 0;
	virtual void ClearStopAreas() = 0; // destroys all of them

	// Removes all cars.
	virtual void Clear() = 0;
};

} // namespace rooftop
