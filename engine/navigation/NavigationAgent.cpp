/*
 * Keeps an agent's own position on the ground and moves it along a path frame by frame. Setting a
 * destination only stores it. The next Update finds the path, walks the distance that fits the
 * frame, and then lets the object follow. Position, corners and next corner belong together, so
 * whoever sets the position anew drops the path as well.
 */
#include "engine/navigation/NavigationAgent.h"

#include "engine/frame/FrameLoop.h"
#include "engine/navigation/Navigation.h"
#include "engine/physics/Numbers.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(NavigationAgent, Component, Speed, AngularSpeed, StoppingDistance, Radius, Areas,
	UpdatesPosition, UpdatesRotation, IsStopped)

void NavigationAgent::WhenEnabled() { FindGround(Object().Position()); }

void NavigationAgent::WhenDisabled()
{
	ResetPath();
	_ground = {};
	_ways = nullptr;
}

void NavigationAgent::FindGround(const Vector3& position)
{
	const Navigation& navigation = Navigation::Current();
	const float reach = 2 * navigation.Settings().AgentHeight;
	_ways = navigation.Ways();
	_ground = _ways ? _ways->FindNearest(position, reach, reach, AreaMask::Everything) : GroundPoint();
	// Without ground the position is kept all the same, so that NextPosition and Warp still give
	// the place that was asked for.
	if (!_ground)
		_ground.Position = position;
}

void NavigationAgent::SetDestination(const Vector3& destination, Caller caller)
{
	RequireNumber(destination, "destination of an agent", caller);
	_destination = destination;
	_isPathPending = true;
}

void NavigationAgent::ResetPath()
{
	_path.Status = PathStatus::None;
	_path.Corners.clear();
	_isPathPending = false;
}

bool NavigationAgent::Warp(const Vector3& position, Caller caller)
{
	SetNextPosition(position, caller);
	// The object moves even if no ground was found; the result tells the caller.
	Object().SetPosition(_ground.Position);
	return IsOnMesh();
}

void NavigationAgent::SetNextPosition(const Vector3& position, Caller caller)
{
	RequireNumber(position, "position of an agent", caller);
	ResetPath();
	FindGround(position);
}

float NavigationAgent::RemainingDistance() const
{
	float distance = 0;
	Vector3 place = _ground.Position;
	for (std::size_t i = _nextCorner; i < _path.Corners.size(); ++i)
	{
		distance += Distance(place, _path.Corners[i]);
		place = _path.Corners[i];
	}
	return distance;
}

void NavigationAgent::Update()
{
	// The agent shares ownership of its old mesh, so a new one can't appear at the same address
	// and go unnoticed.
	if (_ways != Navigation::Current().Ways())
	{
		// Corners belong to the old mesh, so an agent that has some looks for its path again.
		_isPathPending = _isPathPending || !_path.Corners.empty();
		FindGround(_ground.Position);
	}
	if (_isPathPending)
	{
		Navigation::Current().FindPath(_ground.Position, _destination, Areas, _path);
		_nextCorner = 0;
		_isPathPending = false;
	}
	if (IsStopped || !IsOnMesh())
		return;
	const float seconds = FrameLoop::Current().Time().DeltaTime();
	const Vector3 before = _ground.Position;
	// At speed 3.5 a frame of 0.02 seconds allows 0.07 metres. With 1.05 metres left and a
	// StoppingDistance of 1, it walks 0.05. A result below zero makes Walk do nothing.
	Walk(std::min(Speed * seconds, RemainingDistance() - StoppingDistance));
	MoveObject(before, seconds);
}

void NavigationAgent::Walk(float way)
{
	while (way > 0 && _nextCorner < _path.Corners.size())
	{
		Vector3 corner = _path.Corners[_nextCorner];
		corner.y = _ground.Position.y; // the ground may lie lower than the path
		const float length = Distance(_ground.Position, corner);
		_ground = _ways->Slide(_ground, MoveTowards(_ground.Position, corner, way));
		// A way of 0.5 with a corner 0.3 ahead passes that corner and spends the other 0.2 towards
		// the next.
		if (length > way)
			return;
		way -= length;
		++_nextCorner;
	}
}

void NavigationAgent::Push(const Vector3& way)
{
	if (!IsOnMesh())
		return;
	_ground = _ways->Slide(_ground, _ground.Position + way, Areas);
	if (UpdatesPosition)
		Object().SetPosition(_ground.Position);
}

void NavigationAgent::MoveObject(const Vector3& before, float seconds)
{
	if (UpdatesPosition)
		Object().SetPosition(_ground.Position);
	Vector3 direction = _ground.Position - before;
	// Slopes don't tilt the object: it turns by the level part of its movement.
	direction.y = 0;
	if (UpdatesRotation && direction.Length() > ZeroLength)
		Object().SetRotation(
			RotateTowards(Object().Rotation(), Quaternion::Look(direction), AngularSpeed * seconds));
}

} // namespace rooftop
