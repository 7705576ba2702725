#pragma once

namespace rooftop {

class IUnit;
class SceneObject;
struct Vector2;
struct Vector3;

// Gives the body this velocity, turned to where it looks.
void TurnVelocityToForward(const IUnit& unit, const Vector3& velocity);

// Turns the body by at most so many degrees a second to where the stick leads, as the camera sees it. Without a camera
// it is the stick alone.
void RotateByInput(const IUnit& unit, Vector2 stickDirection, const SceneObject* camera, float rotateSpeed);

// If an animation has turned the skin, the body turns the same way and the skin turns back.
void ResetSkinLookDirection(const IUnit& unit);

} // namespace rooftop
