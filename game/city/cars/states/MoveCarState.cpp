/*
 * Drives a car along its lane, keeps it behind others and decides when it should change lanes.
 * `OnFixedUpdate` looks ahead and stores a speed limit, while `OnUpdate` steers and then calls
 * `RequestLane`. A change of lanes is only requested here, by `CurrentChangeLane` and
 * `ChangeLaneRequested`. At the end of the lane `ReachOutputPoint` is set, and the car waits until
 * the state is left.
 */
#include "engine/scene/SceneObject.h"
#include "game/city/CarConfiguration.h"
#include "game/city/cars/states/CarStates.h"
#include "game/core/GameTime.h"

namespace rooftop {

DESCRIBE_INTERFACE(MoveCarState)
DESCRIBE_INTERFACE(ForceMoveCarState)

namespace {

constexpr float LaneEndRadius = 0.5f;
constexpr float LookAheadOnLane = 2;     // it steers to a point of its lane so far ahead
constexpr float AskForJunction = 12;     // metres before the junction

} // namespace

void MoveCarState::Enter()
{
	// A pursuer on the same road takes over the lane and the next road of the car it pursues,
	// before anything below is worked out from the lane.
	const CarController* pursued = _car.PursuedCar();
	if (pursued && pursued->State.CurrentRoad == _state.CurrentRoad)
	{
		_state.CurrentLane = pursued->State.CurrentLane;
		SetNextRoad({pursued->State.NextRoad.Get(), pursued->State.NextLane});
	}
	const int lane = _state.CurrentLane;
	// The mask is read once, so the lane choices in this state rest on the roads as they were on
	// entry.
	_roadMask = _roads.GetRoadMask(_car.Type(), *_state.CurrentRoad);
	_canChangeLanesOnRoad = _roadMask.IsLaneAvailable(lane - 1) || _roadMask.IsLaneAvailable(lane + 1);
	_state.ForceTurn = !_roadMask.IsLaneAvailable(lane);
}

void MoveCarState::Exit()
{
	_moveDuration = 0;
	_state.MoveToOutput = false;
	_state.ReachOutputPoint = false;
}

void MoveCarState::OnUpdate()
{
	// Only `Exit` clears this flag again, so the car cannot creep on while the junction is taken.
	if (_state.ReachOutputPoint) // and has to wait there
	{
		_state.PureVelocity = 0;
		return;
	}
	if (IsAtLaneEnd())
	{
		_state.ReachOutputPoint = true;
		return;
	}
	// The answer does not matter yet, as the car asks again at the end of the lane.
	if (DistanceToCrossroad() <= AskForJunction)
		_car.Way.TryEnterJunction();
	const RoadLane& lane = LaneOf(_state.CurrentLane);
	// The target moves along with the car, so a car that is off the middle of its lane comes back
	// to it gradually.
	MoveTo(lane.GetClosestPoint(_state.Position) + lane.Direction * LookAheadOnLane, IsAllowedAccelerate());
	RequestLane();
}

void MoveCarState::OnLightUpdate()
{
	if (!_state.ReachOutputPoint)
		MoveOn();
}

void ForceMoveCarState::OnUpdate()
{
	MoveTo(LaneOf(_state.CurrentLane).Output, true);
	if (DistanceToCrossroad() <= Configuration().DistanceToBreakSpeedOnTurn)
		_state.CurrentSignal = _state.NextSignal;
}

void MoveCarState::OnFixedUpdate()
{
	if (_car.PursuedCar())
		_state.ObstacleAhead = CarState::Infinity; // nothing stops a chase
	if (_state.ReachOutputPoint || _car.PursuedCar())
		return;
	const CarSight ahead = LookAhead();
	if (!ahead)
		_state.CachedMaxVelocity = 0;
	// Once a change of lanes is requested, the car does not take on the speed of the one it means
	// to pass.
	if (!ahead || (ahead.Car && TryAvoidForwardCar(*ahead.Car)))
		return;
	if (ahead.Car && !ahead.Car->State.IsCrashed())
		_state.CachedMaxVelocity = ahead.Car->Velocity();
	if (ahead.Distance <= Configuration().MinimalDistanceToStop)
		_state.StopBeginningTime = GameTime();
}

bool MoveCarState::IsAtLaneEnd() const
{
	// The place along the lane counts too, because a fast car can jump past the small radius
	// between two updates.
	const RoadLane& lane = LaneOf(_state.CurrentLane);
	return lane.PlaceOf(_state.Position) > lane.Length || IsNear(_state.Position, lane.Output, LaneEndRadius);
}

// --- How fast

bool MoveCarState::IsAllowedAccelerate() const
{
	const CarController* pursued = _car.PursuedCar();
	const bool isTooNear =
		pursued && Distance(_state.Position, pursued->State.Position) <= Configuration().PursuedDistance.x;
	// `ForceMoveCompleteTime` lets a car go on in spite of an obstacle, but never closer to the
	// car it pursues.
	return !isTooNear && (!IsCarStopping() || GameTime() < _state.ForceMoveCompleteTime);
}

float MoveCarState::GetMaxSpeed(float) const
{
	const CarConfiguration& car = Configuration();
	// Without a signal on either side the way goes straight on, and the car need not slow down.
	if (DistanceToCrossroad() <= car.DistanceToBreakSpeedOnTurn
		&& (_state.NextSignal != SignalType::None || _state.CurrentSignal != SignalType::None))
		return car.TurnMaxSpeed;
	const CarController* pursued = _car.PursuedCar();
	// With a `PursuedDistance.y` of 30, a pursuer 45 away is 15 behind and gets extra speed for
	// those 15. At 30 or less it gets none.
	const float behind = pursued ? Distance(_state.Position, pursued->State.Position) - car.PursuedDistance.y : 0;
	return car.MaxSpeed + (behind > 0 ? car.GetExtraPursuedSpeed(behind) : 0);
}

// --- In which lane

void MoveCarState::RequestLane()
{
	if (_car.PursuedCar())
		return;
	const int lane = _state.CurrentLane;
	const bool isFarFromCrossroad = DistanceToCrossroad() >= Configuration().ChangeLaneMinimalDistanceToCrossroad;
	if (_state.Parking)
	{
		// The index `LaneCount()` stands for the roadside. With three lanes a car in lane 1 goes
		// to 2, and from there to 3, which is the roadside.
		const int aside = std::min(lane + 1, LaneCount());
		if (isFarFromCrossroad && IsLaneFree(aside))
		{
			_state.CurrentChangeLane = aside;
			_state.ChangeLaneRequested = true;
		}
	}
	else if (!_roadMask.IsLaneAvailable(lane))
	{
		// A closed lane has to be left, so this does not wait for `NextChangeLaneTime` as a change
		// by preference does.
		if (isFarFromCrossroad && !TryRequestChangeLane(lane + 1))
			TryRequestChangeLane(lane - 1);
	}
	else if (_state.PreferredLane != PreferredLane::Both && IsAvailableChangeLane())
	{
		const int preferred = _state.PreferredLane == PreferredLane::Left ? 0 : LaneCount() - 1;
		if (preferred != lane)
			TryRequestChangeLane(preferred);
	}
}

bool MoveCarState::IsAvailableChangeLane() const
{
	return _canChangeLanesOnRoad && GameTime() > _state.NextChangeLaneTime && !_state.ChangeLaneRequested
		&& DistanceToCrossroad() >= Configuration().ChangeLaneMinimalDistanceToCrossroad;
}

bool MoveCarState::TryRequestChangeLane(int lane)
{
	// Both tests come before anything is changed, so a refusal leaves signal and target lane as
	// they were.
	if (!_roadMask.IsLaneAvailable(lane) || !IsLaneFree(lane))
		return false;
	TurnWheels(lane > _state.CurrentLane ? SignalType::Right : SignalType::Left);
	_state.CurrentChangeLane = lane;
	_state.ChangeLaneRequested = true;
	return true;
}

bool MoveCarState::TryAvoidForwardCar(const CarController& car)
{
	// Only a crashed car or one with a lower top speed is worth passing. If both can do 12, this
	// one stays behind; if the other can do 8, it tries the left lane and then the right.
	if (!IsAvailableChangeLane() || (!car.State.IsCrashed() && car.Configuration().MaxSpeed >= Configuration().MaxSpeed))
		return false;
	return TryRequestChangeLane(_state.CurrentLane - 1) || TryRequestChangeLane(_state.CurrentLane + 1);
}

} // namespace rooftop
