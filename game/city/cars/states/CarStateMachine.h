/*
 * Holds one object for each thing that a car can do and the conditions by which it passes between
 * them. The states share one `CarState` and do not name their successors: they set flags such as
 * `ReachOutputPoint` or `ChangeLaneRequested`, and the tests here read them.
 */
#pragma once

#include "game/city/cars/states/CarStates.h"
#include "studio/StateMachine.h"

namespace rooftop {

// What a car does, and when it goes from one thing to the next.
class CarStateMachine final : public StateMachine
{
public:
	CarStateMachine(CarController& car, RoadsSystemService& roads);

	void Begin() { SetState(_initialize); }
	void End() { SetState(_crashed); } // on the way to the pool

private:
	bool IsCrashed() const { return _state.IsCrashed(); }
	bool CanDrive() const { return !IsCrashed() && !_state.IsCutscenePlaying; }
	bool IsCutscenePlaying() const { return _state.IsCutscenePlaying; }
	bool MaskWasUpdated() const { return _state.MaskWasUpdated; }
	bool IsMaskApplied() const { return !_state.MaskWasUpdated; }
	bool ChangeLaneRequested() const { return _state.ChangeLaneRequested; }
	bool IsLaneChanged() const { return !_state.ChangeLaneRequested; }
	// The order matters: the junction is only asked for once the car is at the end of its lane.
	bool CanBeginTurn() const { return _state.ReachOutputPoint && CanBeginForceTurn(); }
	bool CanBeginForceTurn() const { return _car.Way.TryEnterJunction(); }
	bool IsNeedForceTurn() const;
	bool CanFinishTurn() const;
	bool IsLeavingRoadside() const;
	bool IsParkingRequested() const;
	bool MustMoveToOutput() const { return _state.MoveToOutput; }

	// Members are initialized in this order, so both references are ready before the states.
	CarController& _car;
	CarState& _state;
	InitializeCarState _initialize;
	CutsceneCarState _cutscene;
	CarCrashedState _crashed;
	MoveCarState _move;
	TurnCarState _turn;
	SetTargetPointState _setTargetPoint;
	ChangeLaneState _changeLane;
	RoadAvailabilityChangedState _roadAvailabilityChanged;
	MoveToRoadsideState _moveToRoadside;
	FindRoadToParkState _findRoadToPark;
	LeaveRoadsideState _leaveRoadside;
};

} // namespace rooftop
