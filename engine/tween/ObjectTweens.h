#pragma once

#include "engine/tween/Tween.h"

namespace rooftop {

class SceneObject;

// Tweens of where an object stands.
class ObjectTweens
{
public:
	// Moves an object to a place in the world.
	static Tween MoveTo(SceneObject& object, const Vector3& position, float seconds);

	// Moves an object within its parent, from where it is when the tween begins.
	static Tween MoveBy(SceneObject& object, const Vector3& offset, float seconds);

	// Moves it along one axis of the world, such as `&Vector3::y`. The other two are left to whoever else moves the object.
	static Tween MoveTo(SceneObject& object, float Vector3::*axis, float coordinate, float seconds);
	static Tween MoveBy(SceneObject& object, float Vector3::*axis, float distance, float seconds);

	// Moves it to a place in the world on an arc that rises so high above the straight way.
	static Tween JumpTo(SceneObject& object, const Vector3& position, float height, float seconds);

	// Turns an object within its parent, the shorter way.
	static Tween TurnTo(SceneObject& object, const Quaternion& rotation, float seconds);

	// Turns it about one of its own axes, more than once around if need be.
	static Tween TurnBy(SceneObject& object, const Vector3& axis, float degrees, float seconds);

	static Tween ScaleTo(SceneObject& object, const Vector3& scale, float seconds);

	// Grows by `punch` and swings back to its scale, `vibrato` times a second. Elasticity 0 never makes it smaller.
	static Tween PunchScale(SceneObject& object, const Vector3& punch, float seconds, int vibrato, float elasticity);
};

} // namespace rooftop
