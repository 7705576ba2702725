/*
 * Gives the point a skill aims at: just ahead of its owner, or another unit's collider centre.
 */
#include "game/skills/active/SkillTargets.h"

#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"

namespace rooftop {

Vector3 EmptySkillTarget::TargetPosition() const { return _unit.Body().Position() + _unit.Body().Forward(); }

UnitSkillTarget::UnitSkillTarget(IUnit& unit, bool blockCameraRotation)
	: _unit(unit), _lastPosition(unit.Body().ColliderCenter()), _isCameraRotationBlocked(blockCameraRotation) {}

Vector3 UnitSkillTarget::TargetPosition() const
{
	// Once the unit is gone, the centre read last is returned, so the aim stays put.
	if (_unit)
		_lastPosition = _unit->Body().ColliderCenter();
	return _lastPosition;
}

SceneObject* UnitSkillTarget::Target() const { return _unit ? &_unit->Body().Transform() : nullptr; }

} // namespace rooftop
