#pragma once

#include "engine/flow/Flows.h"
#include "engine/scene/LayerMask.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/steps/ShownEffect.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

// A beam that burns the first enemy in its way. The player turns it with his stick; the clips switch it on and off.
struct LaserSkillModel final : ActiveSkillModel
{
	float LaserDuration = 0; // seconds that the looped animation is held
	float LaserDistance = 0; // metres
	LayerMask LaserLayer;    // what stops the beam
	AnimatorEventName EnableLaserAnimationEvent;
	AnimatorEventName DisableLaserAnimationEvent;
	float RotationSpeed = 0; // degrees a second
	std::shared_ptr<const EffectPreset> LaserEffect;
	ComboModel Combo;        // its first attack hits ten times a second
	AnimatorTriggerInfo AnimationBegin;
	AnimatorTriggerInfo AnimationLoop;
	AnimatorTriggerInfo AnimationComplete;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(LaserSkillModel)
};

class LaserSkill final : public AbstractActiveSkill
{
public:
	LaserSkill(IUnit& unit, const LaserSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { SwitchOff(); }
	void AnimatorEventsListener(std::string_view event) override;

	void SwitchOn();
	void SwitchOff();
	Flow<> Burn(Ref<IUnit> target);
	IUnit* FindInBeam() const;

	const LaserSkillModel& _model;
	ShownEffect _laserEffect;
	rooftop::Flows _beam{*this};
};

} // namespace rooftop
