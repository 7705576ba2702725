/*
 * Answers where a target is and refreshes the remembered position at each question, so a vanished
 * target is placed where the last call of Position() saw it.
 */
#include "game/skills/TargetPositionProvider.h"

#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitGeometry.h"

namespace rooftop {

TargetPositionProvider::TargetPositionProvider(SceneObject& target) : _target(target), _position(target.Position()) {}

Vector3 TargetPositionProvider::Position()
{
	if (_target)
		_position = _target->Position();
	return _position + _offset;
}

TargetPositionProvider RightBefore(const IUnit& unit, const IUnit& target)
{
	// The forward is read once, so the offset doesn't turn with the unit later. Returning by value
	// copies the temporary that SetOffset() refers to.
	return TargetPositionProvider(target.Body().Transform()).SetOffset(-unit.Body().Forward() * BothRadii(unit, target));
}

} // namespace rooftop
