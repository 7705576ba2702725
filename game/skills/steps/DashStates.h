#pragma once

#include "base/events/Subscription.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/skills/active/SkillStateMachine.h"

#include <string_view>

namespace rooftop {

struct DashConfig;
struct DamageObject;

// Dashes to an object: prepares, turns to it, and covers the way while an animation plays. If the object vanishes meanwhile,
// the dash leads to where it was last.
class DashToTransformState : public BaseSkillState
{
public:
	DashToTransformState(IUnit& unit, const DashConfig& config, SceneObject& target);

	Flow<> Play() override;

protected:
	DashToTransformState(IUnit& unit, const DashConfig& config, SceneObject& target, float targetSize);

	virtual void ShowPreparation(float) {} // both get the part that is done, from 0 to 1
	virtual void ShowWay(float) {}

	const DashConfig& _config;

private:
	Flow<> Prepare();
	Vector3 DashTarget();
	Vector3 PositionAt(float part);

	TargetPositionProvider _target;
	const float _targetSize;
	const Vector3 _start;
};

// Dashes to a unit, and warns it. The clips may strike it on the way or after it.
class DashToUnitWithDamageState : public DashToTransformState
{
public:
	// Without damage the dash hurts nobody.
	DashToUnitWithDamageState(
		IUnit& unit, const DashConfig& config, std::shared_ptr<const DamageObject> dashDamage, IUnit& target);

	Flow<> Play() override;
	void Exit() override { _animatorEvents.End(); }

private:
	void ShowPreparation(float part) override;
	void ShowWay(float part) override;
	void HandleAnimationEvent(std::string_view event);

	const Ref<IUnit> _targetUnit;
	const std::shared_ptr<const DamageObject> _dashDamage;
	bool _isDamageSend = false;
	Subscription _animatorEvents;
};

} // namespace rooftop
