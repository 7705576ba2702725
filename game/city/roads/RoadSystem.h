#pragma once

#include "base/maths/Vector3.h"
#include "engine/scene/Component.h"
#include "game/city/roads/Junction.h"
#include "game/city/roads/Road.h"

#include <memory>
#include <vector>

namespace rooftop {

class IGameObjectFactory;
class RoadsSystemService;

// The roads of a scene. Only crossings and the streets between them are written:
//
//     {
//         "$type": "RoadSystem",
//         "Crossings": { "Market": { "x": -80, "z": 0 }, "Harbour": { "x": 0, "z": 0 }, "Station": { "x": 0, "z": 80 } },
//         "Streets": [["Market", "Harbour"], ["Harbour", "Station"], ["Station", "Market"]]
//     }
//
// Each street has two roads, one for each direction, and cars drive on its right. Where three streets or more meet there
// are lights. A street is `StreetWidth()` wide. Its lanes end a little before those of the streets that cross it.
class RoadSystem : public Component
{
public:
	Map<std::string, Vector3> Crossings;
	List<List<std::string>> Streets;
	int LaneCount = 2; // in each direction
	float LaneWidth = 3.2f;
	float RoadsideWidth = 2.6f;
	std::shared_ptr<const TrafficLightController> Light; // stands to the right of each road's end

	void Check() const;
	void Construct(RoadsSystemService& roads, IGameObjectFactory& factory);
	void WhenCreated() override;

	float StreetWidth() const { return 2 * (static_cast<float>(LaneCount) * LaneWidth + RoadsideWidth); }
	const std::vector<std::unique_ptr<Road>>& Roads() const { return _roads; }

	DESCRIBED(RoadSystem)

private:
	void AddRoad(const std::string& from, const std::string& to);
	void Connect(Road& road);

	std::vector<std::unique_ptr<Junction>> _junctions; // in the order of the crossings
	std::vector<std::unique_ptr<Road>> _roads;
	IGameObjectFactory* _factory = nullptr;
};

} // namespace rooftop
