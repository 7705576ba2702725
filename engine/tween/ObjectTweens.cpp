/*
 * Builds the tweens that move, turn and scale an object. The plain ones hand a getter and a setter
 * to `Tween::To` or `Tween::By`. Jumps, turns by an angle and punches give `Tween::Of` a function
 * that works out the state from the start value and the part, not from the last frame, so rounding
 * errors don't add up.
 */
#include "engine/tween/ObjectTweens.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

namespace {

auto Get(float Vector3::*axis)
{
	return [axis](const SceneObject& object) { return object.Position().*axis; };
}

auto Set(float Vector3::*axis)
{
	return [axis](SceneObject& object, float coordinate) {
		// Read afresh at each step, so that tweens on other axes keep what they have set.
		Vector3 position = object.Position();
		position.*axis = coordinate;
		object.SetPosition(position);
	};
}

} // namespace

Tween ObjectTweens::MoveTo(SceneObject& object, const Vector3& position, float seconds)
{
	return Tween::To(object, &SceneObject::Position, &SceneObject::SetPosition, position, seconds);
}

Tween ObjectTweens::MoveTo(SceneObject& object, float Vector3::*axis, float coordinate, float seconds)
{
	return Tween::To(object, Get(axis), Set(axis), coordinate, seconds);
}

Tween ObjectTweens::MoveBy(SceneObject& object, const Vector3& offset, float seconds)
{
	return Tween::By(object, &SceneObject::LocalPosition, &SceneObject::SetLocalPosition, offset, seconds);
}

Tween ObjectTweens::MoveBy(SceneObject& object, float Vector3::*axis, float distance, float seconds)
{
	return Tween::By(object, Get(axis), Set(axis), distance, seconds);
}

Tween ObjectTweens::JumpTo(SceneObject& object, const Vector3& position, float height, float seconds)
{
	auto put = [=](SceneObject& object, const Vector3& start, float part) {
		// At the end the goal itself is used, so rounding in the mix can't leave the object beside
		// it.
		Vector3 below = part == 1 ? position : Mix(start, position, part);
		// The factor is 0 at both ends and 1 halfway. With a height of 2, part 0.25 lifts the
		// object by 2 * 0.75 = 1.5.
		object.SetPosition(below + Vector3::Up * (height * 4 * part * (1 - part)));
	};
	return Tween::Of(object, seconds, &SceneObject::Position, put);
}

Tween ObjectTweens::TurnTo(SceneObject& object, const Quaternion& rotation, float seconds)
{
	return Tween::To(object, &SceneObject::LocalRotation, &SceneObject::SetLocalRotation, rotation, seconds);
}

Tween ObjectTweens::TurnBy(SceneObject& object, const Vector3& axis, float degrees, float seconds)
{
	auto put = [=](SceneObject& object, const Quaternion& start, float part) {
		// The angle grows with the part instead of two rotations being mixed, which would lose
		// full turns: 720 degrees at part 0.5 is once around. Multiplying on the right makes the
		// axis the object's own.
		object.SetLocalRotation(start * Quaternion::FromAxis(axis, degrees * part));
	};
	return Tween::Of(object, seconds, &SceneObject::LocalRotation, put);
}

Tween ObjectTweens::ScaleTo(SceneObject& object, const Vector3& scale, float seconds)
{
	return Tween::To(object, &SceneObject::LocalScale, &SceneObject::SetLocalScale, scale, seconds);
}

Tween ObjectTweens::PunchScale(SceneObject& object, const Vector3& punch, float seconds, int vibrato, float elasticity)
{
	// Counts half waves, outwards and inwards alike. If it comes to 0, the scale doesn't change at
	// all.
	int times = SaturatedCast<int>(seconds * vibrato);
	auto put = [=](SceneObject& object, const Vector3& start, float part) {
		// The last factor lets the swings die down, and `Swing` is 0 at the end, so the scale
		// comes back exactly to its start.
		object.SetLocalScale(start + punch * (Swing(part, times, elasticity) * (1 - part)));
	};
	// The default OutQuad would crowd the swings at the beginning.
	return Tween::Of(object, seconds, &SceneObject::LocalScale, put).SetEase(Ease::Linear);
}

} // namespace rooftop
