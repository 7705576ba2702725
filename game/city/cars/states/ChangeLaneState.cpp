/*
 * Takes a car along a curve from its lane to a point farther on in `CurrentChangeLane`. `Enter`
 * fixes that point, the updates drive there, and arrival clears `ChangeLaneRequested`. Until
 * `Exit` the car still counts as being in its old lane.
 */
#include "engine/scene/SceneObject.h"
#include "game/city/CarConfiguration.h"
#include "game/city/cars/states/CarStates.h"
#include "game/core/GameTime.h"

namespace rooftop {

DESCRIBE_INTERFACE(ChangeLaneState)

namespace {

constexpr float MinimalDistanceToLane = 0.2f;
constexpr float UsualShare = 0.8f;     // of the way that must be left before a crossroad
constexpr float BehindStanding = 0.001f; // the speed behind a car that stands, since 0 is no limit

} // namespace

void ChangeLaneState::Enter()
{
	const CarConfiguration& car = Configuration();
	const RoadLane& lane = LaneOf(_state.CurrentChangeLane);
	const Vector3 beside = lane.GetClosestPoint(_state.Position);
	// With a minimal distance of 20, a final distance of 0 gives 16, and one of 30 is cut to 20.
	const float wanted = car.ChangeLaneFinalPointDistance <= 0
		? UsualShare * car.ChangeLaneMinimalDistanceToCrossroad
		: std::min(car.ChangeLaneFinalPointDistance, car.ChangeLaneMinimalDistanceToCrossroad);
	// The curve may not end beyond the lane: if only 10 are left of it, the point is its output.
	_completeChangeLinePosition = beside + lane.Direction * std::min(wanted, Distance(beside, lane.Output));
	_state.CachedMaxVelocity = 0;
	BeginCurve(lane, _completeChangeLinePosition);
}

void ChangeLaneState::Exit()
{
	// The lane has to be set first, since the next road is chosen from it.
	_state.CurrentLane = _state.CurrentChangeLane;
	_state.ChangeLaneRequested = false;
	_state.NextChangeLaneTime = GameTime() + Configuration().ChangeLaneMinimalDelay;
	if (_state.CurrentRoad)
		ChooseNextRoad(_state.CurrentLane);
	TurnWheels(SignalType::None);
}

void ChangeLaneState::OnUpdate()
{
	if (_state.ChangeLaneRequested && IsNear(_state.Position, _completeChangeLinePosition, MinimalDistanceToLane))
		_state.ChangeLaneRequested = false;
	MoveAlongCurve(true);
}

void ChangeLaneState::OnLightUpdate()
{
	if (_state.ChangeLaneRequested)
		MoveAlongCurve(true);
}

void ChangeLaneState::OnFixedUpdate()
{
	const CarSight ahead = LookAhead();
	// A free view lifts the limit. A car that is not in the new lane leaves it as it was.
	if (!ahead)
		_state.CachedMaxVelocity = 0;
	else if (ahead.Car && ahead.Car->State.CurrentRoad == _state.CurrentRoad
		&& ahead.Car->State.CurrentLane == _state.CurrentChangeLane)
		_state.CachedMaxVelocity = std::max(ahead.Car->Velocity(), BehindStanding);
}

} // namespace rooftop
