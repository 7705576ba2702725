#pragma once

#include "base/Ref.h"
#include "game/skills/ISkillTarget.h"

namespace rooftop {

// The target of a skill that aims at nobody: a place right ahead.
class EmptySkillTarget : public ISkillTarget
{
public:
	explicit EmptySkillTarget(IUnit& unit) : _unit(unit) {}

	Vector3 TargetPosition() const override;
	SceneObject* Target() const override { return nullptr; }
	IUnit* Unit() const override { return nullptr; }
	bool IsCameraRotationBlocked() const override { return true; }

private:
	IUnit& _unit; // the unit that uses the skill
};

class UnitSkillTarget : public ISkillTarget
{
public:
	explicit UnitSkillTarget(IUnit& unit, bool blockCameraRotation = false);

	Vector3 TargetPosition() const override; // the middle of the body
	SceneObject* Target() const override;
	IUnit* Unit() const override { return _unit.Get(); }
	bool IsCameraRotationBlocked() const override { return _isCameraRotationBlocked; }

private:
	Ref<IUnit> _unit;
	mutable Vector3 _lastPosition;
	bool _isCameraRotationBlocked;
};

} // namespace rooftop
