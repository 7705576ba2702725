/*
 * Swings a bob on a rope in steps of 0.01 seconds, however long the frames are, and shows it
 * between the last two steps. Enabling it takes the rope's length from where the objects stand.
 */
#include "game/skills/swings/PendulumTest.h"

#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"

namespace rooftop {

DESCRIBE_DERIVED(PendulumTest, Component, TensionPower, BeginForce, Pivot, Bob, Mass)

static constexpr float PendulumStep = 0.01f;
static constexpr float Gravity = 9.81f;

void PendulumTest::WhenEnabled()
{
	_start = _position = _lastPosition = Bob->Position();
	_ropeLength = Distance(Pivot->Position(), _start);
	_velocity = Bob->Forward() * BeginForce;
	_time = 0;
}

void PendulumTest::ResetPendulumPosition()
{
	Bob->SetPosition(_start);
	// Both are set, or the next frame could blend from the old place.
	_position = _lastPosition = _start;
}

void PendulumTest::Update()
{
	for (_time += FrameTime(); _time >= PendulumStep; _time -= PendulumStep)
	{
		_lastPosition = _position;
		_position = Step(_position);
	}
	// With 0.004 seconds left over, the bob is shown at 0.4 of the way between the two positions.
	Bob->SetPosition(Mix(_lastPosition, _position, _time / PendulumStep));
}

Vector3 PendulumTest::Step(const Vector3& position)
{
	const Vector3 pivot = Pivot->Position();
	_velocity.y -= Mass * Gravity * PendulumStep;
	// The rope pulls only if this step would reach its full length.
	if (Distance(pivot, position + _velocity * PendulumStep) >= _ropeLength)
	{
		const Vector3 rope = (pivot - position).Normalized();
		const float tension = rope.y * Mass * Gravity + Mass * _velocity.SquaredLength() / _ropeLength;
		_velocity += rope * (tension * TensionPower * PendulumStep);
	}
	return pivot + ClampLength(position + _velocity * PendulumStep - pivot, _ropeLength);
}

} // namespace rooftop
