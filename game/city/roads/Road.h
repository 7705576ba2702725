#pragma once

#include "base/Ref.h"
#include "base/maths/BezierCurve.h"

#include <string>
#include <vector>

namespace rooftop {

class CarController;
class Junction;
class TrafficLightController;
struct Road;

// A lane leads straight from its input, where cars come in, to its output. It lists who is on it and who is about to come.
struct RoadLane
{
	RoadLane(const Vector3& input, const Vector3& output);

	Vector3 Input;
	Vector3 Output;
	Vector3 Direction;
	float Length;
	std::vector<CarController*> Cars;

	Vector3 GetPoint(float positionOnLane) const; // 0 is the input, 1 the output
	Vector3 GetClosestPoint(const Vector3& position) const;

	// Metres from the input; below 0 before it, and beyond its length behind the output.
	float PlaceOf(const Vector3& position) const { return Dot(position - Input, Direction); }

	bool IsTurnRight(const RoadLane& nextLane) const;
};

// How a car gets from one lane to another: along the first, and then along the second.
BezierWay BuildPath(const RoadLane& lane, const RoadLane& nextLane, const Vector3& from, const Vector3& to);

// Where a road leads on.
struct RoadExit
{
	Road* To;
	unsigned Lanes; // a bit for each lane from which cars go there
};

// The lanes of one direction of a street. Lane 0 lies in the middle of the street; behind the last one comes the
// roadside, where cars park, and its number is that of the lanes.
struct Road : Referable
{
	Road(std::string from, std::string to, int index) : From(std::move(from)), To(std::move(to)), Index(index) {}
	~Road();

	std::string From; // the names of its crossings
	std::string To;
	int Index;        // among the roads of its scene
	std::vector<RoadLane> Lanes; // the last one is the roadside
	std::vector<RoadExit> Exits;
	Ref<Junction> End;
	Ref<TrafficLightController> Light; // none if cars may always go on
	bool IsStopped = false;            // a stop area lies on it

	int LaneCount() const { return static_cast<int>(Lanes.size()) - 1; }
	RoadLane& GetLane(int lane) { return Lanes[std::clamp(lane, 0, LaneCount())]; }
	RoadLane& Roadside() { return Lanes.back(); }
	Vector3 Middle() const { return Lanes.front().GetPoint(0.5f); }
	bool IsRed() const;
};

} // namespace rooftop
