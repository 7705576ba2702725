#pragma once

#include "base/container/Hooks.h"
#include "base/events/Event.h"
#include "engine/scene/LayerMask.h"
#include "game/city/ICarTrafficService.h"
#include "game/city/cars/CarPool.h"
#include "game/core/ISceneTenant.h"

namespace rooftop {

class IPlayerProvider;
class RoadsSystemService;
class SceneObject;
struct CarSpawnAreaSegment;
struct Road;

// All cars that drive: those of missions, each made for one, and ordinary traffic, which comes from a pool and returns to
// it. Mission cars are driven in every frame, the others in every second one.
class CarTrafficService final : public ICarTrafficService, public ITick, public IFixedTick, public ISceneTenant
{
public:
	CarTrafficService(
		IGameObjectFactory& factory, const CarTrafficConfigurations& configurations, RoadsSystemService& roads,
		const IPlayerProvider& players);

	// Tells of each car of the traffic that went back to the pool, for whatever reason.
	Event<SceneObject&> OnTrafficCarRemoved;

	void PreCreateCars(int amount) { _pool.PreCreate(amount); }

	// Null where the lane is closed or somebody is in the way.
	SceneObject* TrySpawnTrafficCar(const CarSpawnAreaSegment& segment);
	void RemoveTrafficCar(CarController& car);

	ICar& SpawnCarFar(std::shared_ptr<const CarConfiguration> car, const Vector3& playerPosition) override;
	ICar& SpawnCarClose(std::shared_ptr<const CarConfiguration> car, const Vector3& playerPosition) override;
	ICar& SpawnCarForChase(std::shared_ptr<const CarConfiguration> car, ICar& forwardCar) override;
	void Destroy(ICar& missionCar) override;
	SceneObject& AddStopArea(const Vector3& center, float radius) override;
	void ClearStopAreas() override;
	void Clear() override;
	void LeaveScene() override { Clear(); }

	void Tick() override;
	void FixedTick() override;

	const std::vector<CarController*>& TrafficCars() const { return _trafficCars; }

private:
	ICar& AddMissionCar(CarController& car, Road& road, int lane, float positionOnLane);
	void TellStopAreas() const;
	void SendStuckCarsHome();
	bool IsStuck(const CarController& car) const;
	bool IsSeen(const CarController& car) const;

	CarPool _pool;
	RoadsSystemService& _roads;
	const IPlayerProvider& _players;
	LayerMask _people;
	std::vector<Ref<CarController>> _missionCars;
	std::vector<CarController*> _trafficCars;
	std::vector<Ref<SceneObject>> _stopAreas;
	bool _allowUpdatePhysic = false; // cars need only one physics step a frame
};

} // namespace rooftop
