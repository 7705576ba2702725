/*
 * Decides which state of a car follows which. The conditions below read the CarState that the
 * states share, so a state brings about a change by what it writes there. In plain driving a car
 * goes from moving to turning, to its new target point, and back to moving. A crash can end any
 * state, and no rule leads out of it.
 */
#include "game/city/cars/states/CarStateMachine.h"

namespace rooftop {

namespace {

constexpr float ReachPointRadius = 0.5f;

} // namespace

// The first line whose condition holds counts.
CarStateMachine::CarStateMachine(CarController& car, RoadsSystemService& roads)
	: _car(car), _state(car.State), _initialize(car, roads), _cutscene(car, roads), _crashed(car, roads),
	  _move(car, roads), _turn(car, roads), _setTargetPoint(car, roads), _changeLane(car, roads),
	  _roadAvailabilityChanged(car, roads), _moveToRoadside(car, roads), _findRoadToPark(car, roads),
	  _leaveRoadside(car, roads)
{
	using Car = CarStateMachine;

	FromAnyState(_crashed, &Car::IsCrashed);

	From(_initialize, _move, &Car::CanDrive);
	From(_initialize, _cutscene, &Car::IsCutscenePlaying);
	From(_cutscene, _move, &Car::CanDrive);

	// Comes before the turn, so that a car decides anew on changed roads before it enters a
	// junction.
	From(_move, _roadAvailabilityChanged, &Car::MaskWasUpdated);
	From(_move, _turn, &Car::CanBeginTurn);
	From(_move, _findRoadToPark, &Car::IsNeedForceTurn);
	From(_move, _changeLane, &Car::ChangeLaneRequested);
	From(_turn, _setTargetPoint, &Car::CanFinishTurn);
	From(_setTargetPoint, _move, &Car::CanDrive);

	From(_roadAvailabilityChanged, _leaveRoadside, &Car::IsLeavingRoadside);
	From(_roadAvailabilityChanged, _move, &Car::IsMaskApplied);

	From(_changeLane, _moveToRoadside, &Car::IsParkingRequested);
	From(_changeLane, _move, &Car::IsLaneChanged);

	From(_moveToRoadside, _findRoadToPark, &Car::IsNeedForceTurn);
	From(_moveToRoadside, _move, &Car::MustMoveToOutput);
	From(_moveToRoadside, _roadAvailabilityChanged, &Car::MaskWasUpdated);
	From(_findRoadToPark, _turn, &Car::CanBeginForceTurn);
	From(_leaveRoadside, _changeLane, &Car::ChangeLaneRequested);
}

bool CarStateMachine::IsNeedForceTurn() const
{
	return _state.ReachOutputPoint && (_state.Parking || _state.ForceTurn) && !_state.NextRoad;
}

bool CarStateMachine::CanFinishTurn() const
{
	// Also holds once the car has run past the curve's end, where the difference is below 0.
	return _state.TurnPath.Length() - _state.MoveDistance <= ReachPointRadius;
}

bool CarStateMachine::IsLeavingRoadside() const
{
	// The lane after the last one is the roadside: with lanes 0 and 1, a car in 2 that wants 1 is
	// leaving it.
	return !_state.MaskWasUpdated && !_state.Parking && _state.CurrentLane == _state.CurrentRoad->LaneCount()
		&& _state.CurrentChangeLane != _state.CurrentLane;
}

bool CarStateMachine::IsParkingRequested() const
{
	return IsLaneChanged() && _state.Parking && _state.CurrentLane == _state.CurrentRoad->LaneCount();
}

} // namespace rooftop
