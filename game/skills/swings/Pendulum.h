#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

class IUnit;
struct SwingDebugSettings;
struct Vector2;
struct WebSwingingSkillModel;

// Moves a unit on a rope whose end is fixed. The player steers it, houses push it away, and the rope gets shorter so that the
// unit doesn't touch the ground. There is one for each swing. In each frame call `CalculateForces` first.
class Pendulum
{
public:
	// The swing begins with the unit's velocity.
	Pendulum(IUnit& unit, const Vector3& pivot, const WebSwingingSkillModel& model, const SwingDebugSettings& switches);

	// Sets the body's velocity.
	void CalculateForces(float deltaTime, Vector2 stick);

	// Moves the body as far as nothing is in the way. From there it swings on.
	void UpdatePosition(float deltaTime, const Vector3& look, Vector2 stick);

	// Degrees between the rope and the vertical: below 0 on the way down, above it on the way up.
	float Angle() const { return _angle; }

private:
	float ShortestRope() const;
	float CalculateSwingAngle() const;
	void ApplyTension(float deltaTime);
	void PushOffBuilding(float side, float deltaTime);
	void ChangeRopeLength(float deltaTime);
	void Steer(float maxDegrees, const Vector3& way);
	void ShortenRope();

	IUnit& _unit;
	const WebSwingingSkillModel& _model;
	const SwingDebugSettings& _switches;
	const Vector3 _pivot;
	const float _gravity;
	const float _startRopeLength;
	const float _shortestRopeLength;
	float _wantedRopeLength;
	float _ropeLength;
	Vector3 _velocity;
	Vector3 _smoothVelocity; // the velocity that moves the unit
	float _angle = 0;
	float _startAngle = 0;
};

} // namespace rooftop
