/*
 * Drives a car along a curve to the input of its next lane, at a lower speed if it signals.
 * `OnFixedUpdate` looks ahead and to the side of the turn, and its findings decide in `OnUpdate`
 * whether the car may accelerate. A car that has been held up for too long may push on for a
 * while.
 */
#include "engine/scene/SceneObject.h"
#include "game/city/CarConfiguration.h"
#include "game/city/cars/states/CarStates.h"
#include "game/core/GameTime.h"

namespace rooftop {

DESCRIBE_INTERFACE(TurnCarState)

namespace {

constexpr float SameWay = 45; // degrees between two cars of which one follows the other

} // namespace

void TurnCarState::Enter()
{
	const RoadLane& next = _state.NextRoad->GetLane(_state.NextLane);
	BeginCurve(next, next.Input);
	_state.IsTurning = true;
	_state.ForceTurn = false;
	_state.CurrentSignal = _state.NextSignal;
	_isWayBlocked = false;
	_watchedAngle = 0;
	// Right is negative: with an angle of 30 the car watches -30 on a right turn, 30 on a left one
	// and 0 straight on.
	if (_state.CurrentSignal == SignalType::Right)
		_watchedAngle = -Configuration().RayToObstacleAngle;
	else if (_state.CurrentSignal == SignalType::Left)
		_watchedAngle = Configuration().RayToObstacleAngle;
	if (_state.CurrentSignal != SignalType::None)
		TurnWheels(_state.CurrentSignal);
}

void TurnCarState::Exit()
{
	_state.IsTurning = false;
	if (_state.CurrentSignal != SignalType::None)
		TurnWheels(SignalType::None);
	_state.CurrentSignal = SignalType::None;
}

void TurnCarState::OnFixedUpdate()
{
	_isWayBlocked = SeesObstacle(_watchedAngle);
	const CarSight ahead = LookAhead();
	if (!ahead && !_isWayBlocked)
		_state.LastFreeMovementTime = GameTime();

	// The limit is worked out anew each time, so it does not outlast the car that caused it.
	_state.CachedMaxVelocity = 0;
	if (!ahead.Car)
		return;
	const CarState& other = ahead.Car->State;
	const bool goesSameWay = Angle(ahead.Car->Object().Forward(), _car.Object().Forward()) < SameWay;
	if ((goesSameWay && other.CurrentRoad != _state.NextRoad) || other.CurrentLane == _state.CurrentLane)
		_state.CachedMaxVelocity = ahead.Car->Velocity();
	// With a delay of 5 and a duration of 2, a car last free at 10 may push on from just after 15
	// until about 17.
	if (GameTime() - _state.LastFreeMovementTime > Configuration().ForceLeaveObstacleDelay)
		_state.ForceMoveCompleteTime = GameTime() + Configuration().DurationObstacleLeave;
}

bool TurnCarState::IsAllowedAccelerate() const
{
	return GameTime() < _state.ForceMoveCompleteTime || (!IsCarStopping() && !_isWayBlocked);
}

float TurnCarState::GetMaxSpeed(float) const
{
	return _state.CurrentSignal == SignalType::None ? Configuration().MaxSpeed : Configuration().TurnMaxSpeed;
}

} // namespace rooftop
