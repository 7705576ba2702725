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
	Vector3 _position; // as it was last asked for
	Vector3 _offset;
};

// Where the unit touches the target if it goes on as it looks now.
TargetPositionProvider RightBefore(const IUnit& unit, const IUnit& target);

} // namespace rooftop
