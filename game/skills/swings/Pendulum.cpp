/*
 * Swings a unit round a fixed pivot by changing a velocity in each frame. CalculateForces measures
 * the angle and adds gravity, the rope's tension, the push of walls and the stick to the velocity.
 * UpdatePosition then adjusts the rope, steers and limits the velocity, and moves the body no
 * further from the pivot than the rope allows. It ends by setting the wanted length for the next
 * frame from the angle that CalculateForces found, so the order of the two matters.
 */
#include "game/skills/swings/Pendulum.h"

#include "base/maths/Quaternion.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/skills/SwingDebugSettings.h"
#include "game/skills/swings/WebSwingingSkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSettings.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

static Vector3 Flat(const Vector3& vector) { return Vector2Utility::SetYAxis(vector, 0); }

static std::optional<CastHit> FindObstacle(const IUnit& unit, const Vector3& direction, float distance)
{
	return Physics::Current().CastRay(
		{unit.Body().Position(), direction}, distance, {unit.Movement().Settings().NotFlyableLayer, false});
}

Pendulum::Pendulum(
	IUnit& unit, const Vector3& pivot, const WebSwingingSkillModel& model, const SwingDebugSettings& switches)
	: _unit(unit), _model(model), _switches(switches), _pivot(pivot), _gravity(unit.Settings().DefaultGravityAcceleration),
	  _startRopeLength(Distance(pivot, unit.Body().Position())), _shortestRopeLength(ShortestRope()),
	  _wantedRopeLength(_startRopeLength), _ropeLength(_startRopeLength),
	  _velocity(unit.Body().Velocity()), _smoothVelocity(_velocity)
{
	// The sign of the angle depends on the velocity, which the list above has set by now.
	_angle = _startAngle = CalculateSwingAngle();
}

// The rope's length at which the swing's lowest point stays above the ground that is below the unit now.
float Pendulum::ShortestRope() const
{
	const float reach = Flat(_pivot - _unit.Body().Position()).Length();
	const auto ground = FindObstacle(_unit, -Vector3::Up, reach);
	// With the pivot at y 30, ground at y 5 and a cut of 3 the rope is 22 long, so the lowest
	// point is at y 8. If no ground is found, the cut comes off the starting length.
	return (ground ? _pivot.y - ground->Point.y : _startRopeLength) - _model.WebMinimalCutLength;
}

float Pendulum::CalculateSwingAngle() const
{
	const Vector3 rope = (_pivot - _unit.Body().Position()).Normalized();
	const Vector3 axis = Cross(_velocity.Normalized(), rope).Normalized();
	// This is the part of the velocity that runs across the rope. It points down before the lowest
	// point and up after it, which gives the angle its sign.
	const Vector3 way = -Cross(axis, rope).Normalized();
	// The vertical is laid into the plane of the swing, so a plane that leans sideways adds
	// nothing to the angle.
	const Vector3 up = ProjectOnPlane(Vector3::Up, axis);
	const float angle = rooftop::Angle(rope, up);
	return Dot(way, up) < 0 ? -angle : angle;
}

// --- Forces

void Pendulum::CalculateForces(float deltaTime, Vector2 stick)
{
	_angle = CalculateSwingAngle();
	_velocity.y -= _gravity * deltaTime;
	// The rope pulls only if the next position would stretch it; nearer to the pivot the unit
	// falls freely. The tiny margin allows for rounding when the unit hangs at full length.
	const float distance = Distance(_pivot, _unit.Body().Position() + _velocity * deltaTime);
	if (_switches.ApplyTensionForce && distance >= _ropeLength * (1 - 1e-6f))
		ApplyTension(deltaTime);
	if (_switches.ApplyBuildingForce)
		for (const float side : {-1.0f, 1.0f})
			PushOffBuilding(side, deltaTime);
	_velocity += Vector2Utility::ToVector3(stick) * (_model.StickForce * deltaTime);
	_unit.Body().SetVelocity(_velocity);
}

void Pendulum::ApplyTension(float deltaTime)
{
	const Vector3 rope = (_pivot - _unit.Body().Position()).Normalized();
	// The pull bears the weight along the rope and bends the way into a circle. Straight below the
	// pivot, with gravity 10, speed 10 and a rope of 20, it is 10 + 100 / 20 = 15.
	const float tension = rope.y * _gravity + _velocity.SquaredLength() / _ropeLength;
	_velocity += rope * (tension * _model.TensionPower * _model.TensionPowerPattern.Evaluate(_angle) * deltaTime);
}

// A house ahead on one side, -1 for the left, pushes the unit to the other.
void Pendulum::PushOffBuilding(float side, float deltaTime)
{
	const SceneObject& body = _unit.Body().Transform();
	const Vector3 direction = Quaternion::FromAxis(Vector3::Up, 45 * side) * body.Forward();
	const auto wall = FindObstacle(_unit, direction.Normalized(), _model.BuildingDetectDistance);
	if (!wall)
		return;
	// 0 means that the unit faces the wall squarely.
	const float angle = SignedAngle(Flat(body.Forward()), -Flat(wall->Normal), Vector3::Up);
	const float force = _model.GetBuildingReverseForce(wall->Distance, _velocity.Length(), angle);
	_velocity -= body.Right() * (side * force * deltaTime);
}

// --- The way

void Pendulum::UpdatePosition(float deltaTime, const Vector3& look, Vector2 stick)
{
	if (_switches.ApplyFloorForce)
		ChangeRopeLength(deltaTime);
	Steer(_model.CameraImpact * deltaTime, Vector2Utility::IsZero(stick) ? Flat(look) : Vector2Utility::ToVector3(stick));
	_velocity = ClampLength(_velocity, _model.VelocityLimit);
	_smoothVelocity = Lerp(_velocity, _smoothVelocity, 1 - Exp(-_model.VelocityChangeSpeed * deltaTime));

	const Vector3 next = _unit.Body().Position() + _smoothVelocity * deltaTime;
	// A goal beyond the rope is drawn back to its length; a nearer one stays, so the rope may hang
	// slack.
	_unit.Body().ForceMoveTo(_pivot + ClampLength(next - _pivot, _ropeLength));
	ShortenRope();
}

// While the unit comes down, the rope gets shorter above a floor that is near.
void Pendulum::ChangeRopeLength(float deltaTime)
{
	float wanted = _wantedRopeLength;
	if (_velocity.y < 0)
		if (const auto floor = FindObstacle(_unit, -_unit.Body().Transform().Up(), _model.FloorDetectDistance))
		{
			const Vector3 above = floor->Point + Vector3::Up * _model.FloorDetectDistance;
			// With 25 wanted, 15 to the point above the floor and a force of 0.5, the rope aims at
			// 20. Only the local value changes, so the correction ends when the floor is no longer
			// near.
			wanted = Lerp(wanted, Distance(_pivot, above), _model.GetFloorReverseForce(floor->Distance));
		}
	_ropeLength = MoveTowards(_ropeLength, wanted, _model.RopeLenghtChangeSpeed * deltaTime);
}

void Pendulum::Steer(float maxDegrees, const Vector3& way)
{
	// The turn stops at the wanted direction or at the limit, whichever comes first. As it goes
	// round the vertical, speed and fall stay the same.
	const float turn = MoveTowards(0, SignedAngle(Flat(_velocity), way, Vector3::Up), maxDegrees);
	_velocity = Quaternion::FromAxis(Vector3::Up, turn) * _velocity;
}

// The further the unit has swung, the shorter the rope, until the unit can't touch the ground.
void Pendulum::ShortenRope()
{
	constexpr float EarlierBy = 30; // degrees
	// A start angle of 0 would divide by zero below, and a rope that is already short enough stays
	// as it is.
	if (!_switches.UpdateRopeLength || _wantedRopeLength <= _shortestRopeLength || _startAngle == 0)
		return;
	// From a start at -60 degrees the part is 0.6 at once and reaches 1 at -40, well before the
	// lowest point.
	const float part = (1 - (_angle + EarlierBy) / _startAngle) * 1.2f;
	_wantedRopeLength = Lerp(_startRopeLength, _shortestRopeLength, part);
}

} // namespace rooftop
