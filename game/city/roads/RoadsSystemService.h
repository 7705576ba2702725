#pragma once

#include "base/events/Event.h"
#include "game/city/CarType.h"
#include "game/city/IRoadsSystemService.h"
#include "game/city/roads/Road.h"
#include "game/city/roads/RoadMask.h"

#include <array>
#include <vector>

namespace rooftop {

class RoadSystem;
class Sphere;
struct CarTrafficConfigurations;

// A lane of a road. `Road` is null if there is none to take.
struct RoadPlace
{
	rooftop::Road* Road = nullptr;
	int Lane = 0;
};

// Chooses the roads that cars take, by what is open to their type. Masks hold for the roads of every scene that follows.
class RoadsSystemService final : public IRoadsSystemService
{
public:
	explicit RoadsSystemService(const CarTrafficConfigurations& configurations);

	// Told when other roads are open to this type.
	Event<CarType> OnMaskChanged;

	// Called by the roads of each scene that is loaded.
	void ActivateRoads(RoadSystem& roadSystem);

	void SetMask(std::shared_ptr<const RoadSystemMask> mask, CarType carType) override;
	void ResetMasks() override;
	void SetRightTurnPriority(CarType carType, bool isOn) override { Of(carType).PrefersRight = isOn; }
	void ResetRightTurnPriority() override;
	void ReserveRoute(std::shared_ptr<const RoadSystemMask> route) override;
	void OpenRoute(const std::shared_ptr<const RoadSystemMask>& route) override;

	const RoadMask& GetRoadMask(CarType car, const Road& road) const { return Of(car).Roads[road.Index]; }

	// Chooses where a car goes on behind its lane: at random, but for types that prefer to turn right.
	RoadPlace GetNextRoad(CarType car, Road& currentRoad, int lane);

	// The road whose roadside goes on where that of this road ends.
	Road& GetNextRoadSide(Road& currentRoad) const;

	// Where a car may appear. It is an error if no road is open.
	RoadPlace GetRandomRoadAndLane(CarType car) const;
	RoadPlace GetCloseRoadAndLane(CarType car, const Vector3& point) const;
	RoadPlace GetFarRoadAndLane(CarType car, const Vector3& point) const;

	// No car drives into these areas any more, but for those of missions. Cars that were about to choose another way.
	void SetStopAreas(const std::vector<Sphere>& areas);

private:
	struct Rules
	{
		std::shared_ptr<const RoadSystemMask> Mask; // null: the mask of all types
		std::vector<RoadMask> Roads;                // by their index
		bool PrefersRight = false;
	};

	Rules& Of(CarType type) { return _rules[static_cast<std::size_t>(type)]; }
	const Rules& Of(CarType type) const { return _rules[static_cast<std::size_t>(type)]; }
	void OpenRoads(Rules& rules) const;
	void AddVariants(CarType car, Road& road, int lane, bool fromAnyLane);
	std::vector<Road*> OpenRoadsFor(CarType car) const;
	RoadPlace AnyLaneOf(CarType car, Road& road) const;

	const CarTrafficConfigurations& _configurations;
	std::array<Rules, 4> _rules; // by type
	Ref<RoadSystem> _roadSystem;
	std::vector<RoadPlace> _transitionVariants;
};

} // namespace rooftop
