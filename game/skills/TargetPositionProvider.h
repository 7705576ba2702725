#pragma once

#include "base/Ref.h"
#include "base/maths/Vector3.h"

namespace rooftop {

class IUnit;
class SceneObject;

// Where a target is. It may vanish at any moment; then it is where it was seen last.
class TargetPositionProvider
{
public:
	explicit TargetPositionProvider(const Vector3& position) : _position(position) {}
	explicit TargetPositionProvider(SceneObject& target);

	Vector3 Position();

	// Added to every answer.
	TargetPositionProvider& SetOffset(const Vector3& offset)
	{
		_offset = offset;
		return *this;
	}

private:
	Ref<SceneObject> _target;
	Vector3 _position; // the last known position of the target
	Vector3 _offset;
};

// The place where the unit, looking as it does now, would touch the target.
TargetPositionProvider RightBefore(const IUnit& unit, const IUnit& target);

} // namespace rooftop
