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

// Where it would stand if it fell down; where it is, if there is no ground.
Vector3 GroundBelow(const IUnit& unit);

// Whoever is to play in a scene gets up, also if he has fallen together with his last enemy.
void BringToLife(const IUnit& unit);

// Ends whatever the unit is doing, also in the air, and puts it on its feet elsewhere.
void PutOnFeet(const IUnit& unit, const Vector3& place);

// The same on the ground below it.
void PutOnGround(const IUnit& unit);

// If an animation has turned the skin, the body turns the same way and the skin turns back.
void ResetSkinLookDirection(const IUnit& unit);

} // namespace rooftop
