#pragma once

#include "base/events/Subscription.h"
#include "engine/scene/Component.h"
#include "game/units/IRepulsorsSystem.h"
#include "studio/effects/EffectPreset.h"

#include <array>

namespace rooftop {

class EffectPoolableElement;

// Flames under hands and feet, as long as the hero floats in the air.
class RepulsorsSystem final : public Component, public IRepulsorsSystem
{
public:
	EffectPreset LeftHandEffect, RightHandEffect, LeftFootEffect, RightFootEffect; // each on its limb

	float Power() const override { return _power; }
	void SetPower(float power) override;
	float RightHand() const override { return _limbs[1].Share; }
	void SetRightHand(float power) override { SetShare(_limbs[1], power); }
	float LeftHand() const override { return _limbs[0].Share; }
	void SetLeftHand(float power) override { SetShare(_limbs[0], power); }
	float RightFoot() const override { return _limbs[3].Share; }
	void SetRightFoot(float power) override { SetShare(_limbs[3], power); }
	float LeftFoot() const override { return _limbs[2].Share; }
	void SetLeftFoot(float power) override { SetShare(_limbs[2], power); }
	void SetUnit(IUnit& unit) override;

	void WhenDestroyed() override;

	DESCRIBED(RepulsorsSystem)

private:
	struct Limb
	{
		Ref<EffectPoolableElement> Effect;
		float Share = 1;
	};

	void SetShare(Limb& limb, float share);
	void Show(bool isOn);

	std::array<Limb, 4> _limbs; // left hand, right hand, left foot, right foot
	float _power = 1;
	bool _isOn = false;
	Subscription _attributes;
};

} // namespace rooftop
