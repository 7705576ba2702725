/*
 * Shows four flames while the unit has the FloatInAir attribute and scales their power by limb.
 * Changes of the attributes lead to Show, which creates the flames when first needed, and SetPower
 * hands each flame its share.
 */
#include "game/units/animator/RepulsorsSystem.h"

#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(RepulsorsSystem, Component, LeftHandEffect, RightHandEffect, LeftFootEffect, RightFootEffect, LeftHandShare,
	RightHandShare, LeftFootShare, RightFootShare)

void RepulsorsSystem::SetUnit(IUnit& unit)
{
	// Holds the unit by reference, so the unit must outlive the subscription.
	auto follow = [this, &unit] { Show(unit.State().Attributes().Has(UnitAttribute::FloatInAir)); };
	_attributes = unit.State().Attributes().OnAttributesChanged().Subscribe(follow);
	// The unit may float already, and the subscription tells only of later changes.
	follow();
}

// The flames are lit once, and hidden between two flights.
void RepulsorsSystem::Show(bool isOn)
{
	if (isOn == _isOn)
		return;
	_isOn = isOn;
	auto* animator = Object().Find<IUnitAnimator>();
	if (isOn && animator && !_flames[0])
	{
		const std::array presets = {&LeftHandEffect, &RightHandEffect, &LeftFootEffect, &RightFootEffect};
		for (std::size_t i = 0; i < _flames.size(); ++i)
			_flames[i] = animator->Skin().CreateAndPlayEffect(*presets[i]);
	}
	for (const Ref<EffectPoolableElement>& flame : _flames)
		if (flame)
			flame->Object().SetActive(isOn);
	// Flames that were just created don't have the current power yet.
	SetPower(_power);
}

void RepulsorsSystem::SetPower(float power)
{
	_power = power;
	const std::array shares = {LeftHandShare, RightHandShare, LeftFootShare, RightFootShare};
	// With a power of 0.5 and a share of 0.8, a limb's flame gets 0.4.
	for (std::size_t i = 0; i < _flames.size(); ++i)
		if (_flames[i])
			_flames[i]->SetPower(_power * shares[i]);
}

void RepulsorsSystem::SetShare(float& limb, float share)
{
	limb = share;
	SetPower(_power);
}

void RepulsorsSystem::WhenDestroyed()
{
	// Ends the subscription before the flames go back to their pool, so that no later change can
	// switch them.
	_attributes = {};
	for (const Ref<EffectPoolableElement>& flame : _flames)
		if (flame)
			flame->ReturnElement();
}

} // namespace rooftop
