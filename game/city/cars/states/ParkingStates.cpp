/*
 * Brings a car to rest at the roadside, sends it on if the road is too short, and lets it out
 * again. `MoveToRoadsideState` sets `MoveToOutput` when there is no room; otherwise it clears
 * `Parking` once the car stands.
 */
#include "engine/scene/SceneObject.h"
#include "game/city/CarConfiguration.h"
#include "game/city/cars/states/CarStates.h"

namespace rooftop {

DESCRIBE_INTERFACE(MoveToRoadsideState)
DESCRIBE_INTERFACE(FindRoadToParkState)
DESCRIBE_INTERFACE(LeaveRoadsideState)

namespace {

constexpr float Parked = 0.25f;    // metres from where it wants to stand
constexpr float LastMetres = 2.5f; // that it rolls on at the roadside

} // namespace

void MoveToRoadsideState::Enter()
{
	const RoadLane& roadside = _state.CurrentRoad->Roadside();
	const float way = Configuration().ChangeLaneMinimalDistanceToCrossroad + LastMetres;
	const Vector3 beside = roadside.GetClosestPoint(_state.Position);
	_state.CurrentLane = LaneCount();
	// With a `way` of 17.5, a car at 40 on a roadside of 50 would need 57.5, so it does not park
	// here.
	_state.MoveToOutput = roadside.PlaceOf(beside) + way > roadside.Length;
	_completeFinalPosition = beside + roadside.Direction * way;
	BeginCurve(roadside, _completeFinalPosition);
}

void MoveToRoadsideState::OnUpdate()
{
	if (!_state.Parking || _state.MoveToOutput)
		return;
	// To stand behind others who park is as good.
	const bool isBehindOthers = _state.PureVelocity == 0 && _car.Way.FreeWay() == 0;
	if (isBehindOthers || IsNear(_state.Position, _completeFinalPosition, Parked))
	{
		_state.Parking = false;
		_state.PureVelocity = 0;
		// A parked car has no next road.
		SetNextRoad({});
	}
	else
		MoveAlongCurve(true);
}

void FindRoadToParkState::Enter()
{
	_state.PureVelocity = 0;
	Road& next = _roads.GetNextRoadSide(*_state.CurrentRoad);
	SetNextRoad({&next, _state.CurrentLane});
	// If the lane is open on the next road, there is no more reason to park.
	if (_roads.GetRoadMask(_car.Type(), next).IsLaneAvailable(_state.NextLane))
		_state.Parking = false;
}

void LeaveRoadsideState::OnUpdate()
{
	// The lane must have been chosen before; here the car only waits for a gap.
	if (IsLaneFree(_state.CurrentChangeLane) && !_car.Way.IsBehindOthers())
		_state.ChangeLaneRequested = true;
}

} // namespace rooftop
