#include "game/units/animator/RepulsorsSystem.h"

#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(RepulsorsSystem, Component, LeftHandEffect, RightHandEffect, LeftFootEffect, RightFootEffect)

void RepulsorsSystem::SetUnit(IUnit& unit)
{
	auto follow = [this, &unit] { Show(unit.State().Attributes().Has(UnitAttribute::FloatInAir)); };
	_attributes = unit.State().Attributes().OnAttributesChanged().Subscribe(follow);
	follow();
}

// The flames are lit once, and hidden between two flights.
void RepulsorsSystem::Show(bool isOn)
{
	if (isOn == _isOn)
		return;
	_isOn = isOn;
	auto* animator = Object().Find<IUnitAnimator>();
	if (isOn && animator && !_limbs[0].Effect)
	{
		const std::array presets = {&LeftHandEffect, &RightHandEffect, &LeftFootEffect, &RightFootEffect};
		for (std::size_t i = 0; i < _limbs.size(); ++i)
			_limbs[i].Effect = animator->Skin().CreateAndPlayEffect(*presets[i]);
	}
	for (const Limb& limb : _limbs)
		if (limb.Effect)
			limb.Effect->Object().SetActive(isOn);
	SetPower(_power);
}

void RepulsorsSystem::SetPower(float power)
{
	_power = power;
	for (Limb& limb : _limbs)
		SetShare(limb, limb.Share);
}

void RepulsorsSystem::SetShare(Limb& limb, float share)
{
	limb.Share = share;
	if (limb.Effect)
		limb.Effect->SetPower(_power * share);
}

void RepulsorsSystem::WhenDestroyed()
{
	_attributes = {};
	for (const Limb& limb : _limbs)
		if (limb.Effect)
			limb.Effect->ReturnElement();
}

} // namespace rooftop
