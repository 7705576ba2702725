/*
 * Does the driving that the car states share: speed, steering, looking ahead and the choice of the
 * road behind the junction. All of it works on the car's CarState, and the scene object follows
 * when it is placed. LookAhead stores the distance to an obstacle, CarWay takes it into the free
 * way, and UpdateVelocity turns that into a speed limit, so a look must come before the move that
 * should heed it. Roads are chosen from CheckRoadAvailability down to SetNextRoad, which also sets
 * the signal that slows the car before a turn.
 */
#include "game/city/cars/states/AbstractCarState.h"

#include "base/random/RandomServiceProvider.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/city/CarConfiguration.h"
#include "game/city/cars/WheelRotator.h"
#include "game/core/GameTime.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

namespace {

constexpr float Braking = 4; // metres a second squared that a car trusts itself to brake

} // namespace

bool AbstractCarState::IsNear(const Vector3& place, const Vector3& other, float distance)
{
	return Distance(Vector2Utility::ToHorizontalVector2(place), Vector2Utility::ToHorizontalVector2(other)) <= distance;
}

// --- How it moves

float AbstractCarState::GetMaxSpeed(float distanceToNextPoint) const
{
	// Being near the point is not enough: without a signal, a car that doesn't park keeps MaxSpeed
	// right up to it.
	const bool isTurnNear = distanceToNextPoint <= Configuration().DistanceToBreakSpeedOnTurn
		&& (_state.NextSignal != SignalType::None || _state.CurrentSignal != SignalType::None);
	return _state.Parking || isTurnNear ? Configuration().TurnMaxSpeed : Configuration().MaxSpeed;
}

void AbstractCarState::UpdateVelocity(float distanceToNextPoint, bool isAllowedAccelerate)
{
	// Stays 0 if the car may not accelerate, so it slows down at StopAxeleration instead of losing
	// its speed at once.
	float speed = 0;
	if (isAllowedAccelerate)
	{
		speed = GetMaxSpeed(distanceToNextPoint);
		// The curve's value is the share of speed that the pursuer loses: 0.25 leaves it three
		// quarters.
		if (const CarController* pursued = _car.PursuedCar())
			speed *= 1 - pursued->Configuration().StopForceProgression.Evaluate(pursued->StopForce());
		if (_state.CachedMaxVelocity > 0)
			speed = std::min(speed, _state.CachedMaxVelocity);
		// The highest speed from which it can still stop in the free way: 8 m allow sqrt(2 * 4 *
		// 8) = 8 m/s, and 0 m allow none. FreeWay is never below 0, so the root exists.
		speed = std::min(speed, std::sqrt(2 * Braking * _car.Way.FreeWay()));
	}
	const float change = speed >= _state.PureVelocity ? Configuration().MoveAxeleration : Configuration().StopAxeleration;
	_state.PureVelocity = MoveTowards(_state.PureVelocity, speed, change * FrameTime());
}

void AbstractCarState::UpdateRotation(const Vector3& target)
{
	const Vector3 way = Vector2Utility::SetYAxis(target - _state.Position, 0);
	const float speed = Configuration().GetRotationSpeed(_car.Velocity()) + Configuration().GetExtraRotationSpeed(_moveDuration);
	_state.Rotation = RotateTowards(_car.Object().Rotation(), Quaternion::Look(way), speed * FrameTime());
}

void AbstractCarState::MoveTo(const Vector3& destination, bool isAllowedAccelerate)
{
	UpdateVelocity(Distance(_state.Position, destination), isAllowedAccelerate);
	UpdateRotation(destination);
	// Forward is still that of the last placement. The rotation worked out above reaches the
	// object only in SetPositionAndRotation.
	_state.Position += _car.Object().Forward() * (_car.Velocity() * FrameTime());
	_state.Position.y = destination.y + Configuration().Clearance;
	SetPositionAndRotation();
	_moveDuration += FrameTime();
}

void AbstractCarState::MoveOn()
{
	_state.Position += _car.Object().Forward() * (_car.Velocity() * FrameTime());
	_car.Object().Place(_state.Position, _state.Rotation);
	_moveDuration += FrameTime();
}

void AbstractCarState::BeginCurve(const RoadLane& nextLane, const Vector3& end)
{
	const RoadLane& lane = LaneOf(_state.CurrentLane);
	// The curve begins where the car is, not at the lane's end, so that it doesn't jump. Only the
	// height comes from the lane, since the car's own includes its clearance.
	_state.TurnPath = BuildPath(lane, nextLane, Vector2Utility::SetYAxis(_state.Position, lane.Output.y), end);
	_state.MoveDistance = 0;
}

void AbstractCarState::MoveAlongCurve(bool isAllowedAccelerate)
{
	const Vector3 end = _state.TurnPath.At(_state.TurnPath.Length());
	UpdateVelocity(Distance(_state.Position, end), isAllowedAccelerate);
	// Placed before the distance grows, so the first step of a curve puts the car at its very
	// beginning.
	_state.Position = _state.TurnPath.At(_state.MoveDistance);
	_state.Position.y = end.y + Configuration().Clearance;
	_state.Rotation = Quaternion::Look(_state.TurnPath.DirectionAt(_state.MoveDistance));
	SetPositionAndRotation();
	_state.MoveDistance += FrameTime() * _car.Velocity();
}

void AbstractCarState::SetPositionAndRotation()
{
	// The chance is taken anew at each placement, so how often the horn sounds depends on the
	// number of updates. MoveOn places the car without it.
	if (RandomServiceProvider::GetDefault()->CheckChance(Configuration().HornSoundProbability))
		GlobalAudioPlayer::PlaySFXAtPosition(Configuration().HornSound, _state.Position);
	_car.Object().Place(_state.Position, _state.Rotation);
}

void AbstractCarState::TurnWheels(SignalType side) const
{
	WheelRotator* wheels = _car.WheelRotator.Get();
	if (!wheels)
		return;
	if (side == SignalType::Left)
		wheels->TurnLeft();
	else if (side == SignalType::Right)
		wheels->TurnRight();
	else
		wheels->TurnBack();
}

// --- What it sees

CarSight AbstractCarState::CastAhead(const Vector3& direction, float length, LayerMask layers) const
{
	const Vector3 start = _car.RaycastAnchor->Position();
	std::array<CastHit, 16> buffer;
	for (const CastHit& hit : Physics::Current().Cast(
			 buffer, Volume::Sphere(start, Configuration().RaySphereRadius), direction, length, layers))
	{
		// Triggers don't block the way, except for stop signals, which count as obstacles.
		const SceneObject& object = hit.Collider->Object();
		if (hit.Collider->IsTrigger && object.Layer() != _car.StopSignals())
			continue;
		auto* car = object.FindInParents<CarController>();
		// Passes over the car's own colliders. Something that is no car gives null here and still
		// counts as seen.
		if (car != &_car)
			return {hit.Distance, car};
	}
	return {};
}

CarSight AbstractCarState::LookAhead()
{
	LayerMask layers = Configuration().ObstaclesLayers;
	if (_car.Way.IsInJunction()) // lights may change behind its back
		layers = layers & ~LayerMask(_car.StopSignals());
	const CarSight sight =
		CastAhead(_car.Object().Forward(), Configuration().GetRaycastDistance(_car.Velocity()), layers);
	// Other cars don't end the free way here, since CarWay measures the gap to them by the lane
	// lists. With nothing in sight the distance is Infinity too, which clears an older obstacle.
	_state.ObstacleAhead = sight.Car ? CarState::Infinity : sight.Distance;
	return sight;
}

bool AbstractCarState::SeesObstacle(float angle) const
{
	const LayerMask others = LayerMask(_car.Object().Layer()) | _car.StopSignals();
	const Vector3 direction = Quaternion::FromAxis(Vector3::Up, angle) * _car.Object().Forward();
	return static_cast<bool>(
		CastAhead(direction, Configuration().ObstacleRayLength, Configuration().ObstaclesLayers & ~others));
}

bool AbstractCarState::IsCarStopping() const
{
	return GameTime() - _state.StopBeginningTime <= Configuration().MinimalStopDuration;
}

float AbstractCarState::DistanceToCrossroad() const
{
	return Distance(_state.Position, LaneOf(_state.CurrentLane).Output);
}

// --- Where it goes on

void AbstractCarState::ChooseNextRoad(int lane)
{
	SetNextRoad(_roads.GetNextRoad(_car.Type(), *_state.CurrentRoad, lane));
}

void AbstractCarState::SetNextRoad(const RoadPlace& next)
{
	const Ref<Road> road = next.Road;
	// The right to enter the junction belongs to the path chosen before, so another road or lane
	// gives it back. The same choice again keeps it.
	if (_state.NextRoad != road || _state.NextLane != next.Lane)
		_car.Way.LeaveJunction();
	_state.NextRoad = road;
	_state.NextLane = next.Lane;
	_state.NextSignal = GetNextSignal();
}

SignalType AbstractCarState::GetNextSignal() const
{
	if (!_state.NextRoad)
		return SignalType::None;
	// Positive angles lead to the right. With a minimum of 20 degrees, 90 signals Right, -90 Left,
	// and 10 nothing.
	const float angle = SignedAngle(
		LaneOf(_state.CurrentLane).Direction, _state.NextRoad->GetLane(_state.NextLane).Direction, Vector3::Up);
	if (std::abs(angle) < Configuration().MinimalAngleForTurnSignal)
		return SignalType::None;
	return angle >= 0 ? SignalType::Right : SignalType::Left;
}

void AbstractCarState::CheckRoadAvailability()
{
	const RoadMask& mask = _roads.GetRoadMask(_car.Type(), *_state.CurrentRoad);
	// Earlier wishes are dropped first; TryGoOnIn may set a new lane. From a closed lane 1 it
	// tries lane 2, then lane 0, and parks if both are closed.
	_state.CurrentChangeLane = _state.CurrentLane;
	_state.Parking = false;
	if (mask.IsLaneAvailable(_state.CurrentLane))
		ChooseNextRoad(_state.CurrentLane);
	else if (!TryGoOnIn(_state.CurrentLane + 1) && !TryGoOnIn(_state.CurrentLane - 1))
	{
		SetNextRoad({});
		_state.Parking = true;
	}
}

bool AbstractCarState::TryGoOnIn(int lane)
{
	if (!_roads.GetRoadMask(_car.Type(), *_state.CurrentRoad).IsLaneAvailable(lane))
		return false;
	// Too near the crossroad, the car stays in its lane but still counts as going on, so it
	// doesn't park.
	if (DistanceToCrossroad() >= Configuration().ChangeLaneMinimalDistanceToCrossroad)
		_state.CurrentChangeLane = lane;
	ChooseNextRoad(lane); // also if there is no room to change lanes any more
	return true;
}

} // namespace rooftop
