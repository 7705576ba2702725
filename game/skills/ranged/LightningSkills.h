#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/steps/ShownEffect.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

// Lightning out of a hammer. The events of one clip show it and strike.

// At once into everybody around.
struct LightningStormSkillModel final : ActiveSkillModel
{
	DamageObject Damage;
	float Range = 0; // metres; the skill's stat "STORM_RANGE" may widen it
	AnimatorEventName BeginMainEffectTrigger;
	AnimatorEventName CompleteMainEffectTrigger;
	AnimatorEventName ShowRadiusEffectTrigger;
	std::shared_ptr<const EffectPreset> StormEffect;
	std::shared_ptr<const EffectPreset> LightHitEffect; // on each whom it strikes
	std::shared_ptr<const EffectPreset> RadiusEffect;
	std::string RadiusParticleSystemPath = "Radius";    // the part of it that is as wide as the range
	AnimatorTriggerInfo Animation;
	AnimatorEventName HideHammerTrigger; // told when it ends

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;
	float AttackImpact() const override { return Damage.Damage; }

	DESCRIBED(LightningStormSkillModel)
};

// A bolt at one target, which follows him.
struct LightningHammerSkillModel final : ActiveSkillModel
{
	AnimatorEventName DisableHammerEvent;      // told when it ends
	std::string HammerRootPath;                // without this bone nothing is seen of the bolt
	float EffectLengthScale = 1.5f;            // size of its particles for each metre
	List<std::string> EffectsForScale = Empty; // those parts of the effect
	std::shared_ptr<const EffectPreset> LightEffect;
	float NoTargetEffectDistance = 30;
	DamageObject Damage;
	std::shared_ptr<const EffectPreset> ExtraImpactEffect;
	AnimatorEventName PlayEffectTrigger;
	AnimatorEventName StopEffectTrigger;
	AnimatorTriggerInfo Animation;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;
	float AttackImpact() const override { return Damage.Damage; }

	DESCRIBED(LightningHammerSkillModel)
};

class LightningStormSkill final : public AbstractActiveSkill
{
public:
	LightningStormSkill(IUnit& unit, const LightningStormSkillModel& model, const IConfigProviderService& configs);

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	float Range();
	void ShowRadius();
	void StrikeAll();

	const LightningStormSkillModel& _model;
};

class LightningHammerSkill final : public AbstractActiveSkill
{
public:
	LightningHammerSkill(IUnit& unit, const LightningHammerSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	void ShowBolt();
	Flow<> FollowTarget();
	void PointBolt() const;
	void StrikeTarget();

	const LightningHammerSkillModel& _model;
	ShownEffect _lightEffect;
};

} // namespace rooftop
