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
	float LeftHandShare = 1, RightHandShare = 1, LeftFootShare = 1, RightFootShare = 1; // of the power

	float Power() const override { return _power; }
	void SetPower(float power) override;
	float RightHand() const override { return RightHandShare; }
	void SetRightHand(float power) override { SetShare(RightHandShare, power); }
	float LeftHand() const override { return LeftHandShare; }
	void SetLeftHand(float power) override { SetShare(LeftHandShare, power); }
	float RightFoot() const override { return RightFootShare; }
	void SetRightFoot(float power) override { SetShare(RightFootShare, power); }
	float LeftFoot() const override { return LeftFootShare; }
	void SetLeftFoot(float power) override { SetShare(LeftFootShare, power); }
	void SetUnit(IUnit& unit) override;

	void WhenDestroyed() override;

	DESCRIBED(RepulsorsSystem)

private:
	void SetShare(float& limb, float share);
	void Show(bool isOn);

	std::array<Ref<EffectPoolableElement>, 4> _flames; // left hand, right hand, left foot, right foot
	float _power = 1;
	bool _isOn = false;
	Subscription _attributes;
};

} // namespace rooftop
