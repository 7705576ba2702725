#include "game/skills/TargetPositionProvider.h"

#include "engine/scene/SceneObject.h"

namespace rooftop {

TargetPositionProvider::TargetPositionProvider(SceneObject& target) : _target(target), _position(target.Position()) {}

Vector3 TargetPositionProvider::Position()
{
	if (_target)
		_position = _target->Position();
	return _position + _offset;
}

} // namespace rooftop
