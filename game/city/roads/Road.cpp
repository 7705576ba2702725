/*
 * Gives lanes their straight geometry, builds the curve from one lane to the next, and tells cars
 * when a road goes away.
 */
#include "game/city/roads/Road.h"

#include "game/city/cars/CarController.h"
#include "game/city/roads/TrafficLightController.h"
#include "studio/maths/VectorUtility.h"

namespace rooftop {

namespace {

constexpr float RightTurn = 45; // degrees

} // namespace

RoadLane::RoadLane(const Vector3& input, const Vector3& output)
	: Input(input), Output(output), Direction((output - input).Normalized()), Length(Distance(input, output))
{
	Cars.reserve(16);
}

Vector3 RoadLane::GetPoint(float positionOnLane) const { return Lerp(Input, Output, positionOnLane); }

Vector3 RoadLane::GetClosestPoint(const Vector3& position) const
{
	return VectorUtility::GetClosestPointOnLine(position, Input, Output);
}

bool RoadLane::IsTurnRight(const RoadLane& nextLane) const
{
	return SignedAngle(Direction, nextLane.Direction, Vector3::Up) >= RightTurn;
}

BezierWay BuildPath(const RoadLane& lane, const RoadLane& nextLane, const Vector3& from, const Vector3& to)
{
	// The inner control points lie half the distance away along each lane: for ends 10 m apart, 5
	// m behind the start's lead and 5 m before the end. So the curve leaves and arrives in line
	// with the lanes.
	const float pull = Distance(from, to) / 2;
	return BezierWay({from, from + lane.Direction * pull, to - nextLane.Direction * pull, to});
}

Road::~Road()
{
	// The lists hold bare pointers, so a car must be off them before it is destroyed.
	for (const RoadLane& lane : Lanes)
		for (CarController* car : lane.Cars)
			car->Way.LoseRoads();
}

// Waiting counts as red too, not only stopping.
bool Road::IsRed() const { return Light && Light->State() != TrafficLightState::Move; }

} // namespace rooftop
