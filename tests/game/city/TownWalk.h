#pragma once

#include "engine/Engine.h"
#include "engine/scene/SceneObject.h"
#include "game/city/cars/CarController.h"
#include "game/city/cars/CarTrafficService.h"
#include "game/city/grid/SceneGridService.h"
#include "game/city/pedestrians/CityCrowdService.h"
#include "metagame/core/QualityLevel.h"

#include <array>
#include <map>
#include <span>

namespace rooftop {

// The middles of three circles of 0.8 m along a car.
std::array<Vector3, 3> OutlineOf(const CarController& car);

// Cars that are inside each other.
int CountCrashes(std::span<const CarController* const> cars);

// A hero who runs round and round content/city/City.json at 6 m a second, through streets and over squares, and what goes
// wrong around him. The game has begun.
class TownWalk
{
public:
	explicit TownWalk(rooftop::Engine& engine);

	void SetQualityLevel(QualityLevel level);

	void Frame();

	// Cars and people who are inside each other now.
	int CountAccidents() const;

	CarTrafficService& Traffic;
	CityCrowdService& Crowd;
	SceneGridService& Grid;
	int SuddenArrivals = 0;   // neither where cells became active nor at their edge
	int SuddenDepartures = 0; // from within the active cells

private:
	using Places = std::map<const SceneObject*, const GridCell*>;

	Places WhereAllAre() const;

	rooftop::Engine& _engine;
	Ref<IUnit> _hero;
	std::size_t _next = 1;
	Places _there;
};

} // namespace rooftop
