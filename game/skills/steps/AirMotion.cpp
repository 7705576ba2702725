/*
 * Computes and sets velocities for units in the air. These functions keep no state of their own:
 * they read the velocity from the body and write it back, so each builds on what the call before
 * it left there. FlyForward is the one that applies the velocity to move the unit.
 */
#include "game/skills/steps/AirMotion.h"

#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitMotion.h"
#include "game/units/UnitSettings.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

void TakeOff(const IUnit& unit, float upSpeed, float aheadSpeed)
{
	const IUnitBody& body = unit.Body();
	Vector3 velocity = body.Velocity();
	if (body.IsGrounded()) // on the ground the body is always pressed down
		velocity.y = std::max(velocity.y, 0.0f);
	TurnVelocityToForward(unit, velocity + body.Transform().Up() * upSpeed + body.Forward() * aheadSpeed);
}

float GetSpeedToRise(const IUnit& unit, float height)
{
	// From v * v = 2 * g * h: with gravity 20 and height 2.5 this is the root of 100, so 10. The
	// max keeps a negative height from giving NaN.
	return std::sqrt(2 * unit.Settings().DefaultGravityAcceleration * std::max(height, 0.0f));
}

float GetSteeredSpeed(const IUnit& unit, Vector2 speedRange)
{
	const Vector3 direction = Vector2Utility::ToVector3(unit.State().MoveDirection().Normalized());
	// With a range of (4, 8) and steering 60 degrees aside the dot product is 0.5, which gives 6.
	// Steering backwards is negative and is clamped to 0, so it gives 4.
	return Vector2Utility::MathLerp(speedRange, Clamp01(Dot(direction, unit.Body().Forward())));
}

void SteerInAir(const IUnit& unit, Vector2 stick, float rotateSpeed, float extraSpeed)
{
	const Camera* camera = Camera::FindMain();
	RotateByInput(unit, stick, camera ? &camera->Object() : nullptr, rotateSpeed);
	unit.Body().SetVelocity(unit.Body().Velocity() + Vector2Utility::ToVector3(stick) * extraSpeed);
}

void LimitHorizontalSpeed(const IUnit& unit, float maxSpeed)
{
	IUnitBody& body = unit.Body();
	// The vertical speed is put back unchanged, so falling isn't limited.
	body.SetVelocity(Vector2Utility::SetYAxis(ClampLength(body.HorizontalVelocity(), maxSpeed), body.Velocity().y));
}

void FlyForward(const IUnit& unit)
{
	TurnVelocityToForward(unit, unit.Body().Velocity());
	unit.Body().ApplyVelocity(FrameTime());
}

} // namespace rooftop
