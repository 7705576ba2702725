#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/steps/ShownEffect.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

// Lightning out of a hammer. The events of a single clip show the hammer and strike.

// Strikes everybody around at once.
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
	std::string RadiusParticleSystemPath = "Radius";    // the effect's part that is as wide as the range
	AnimatorTriggerInfo Animation;
	AnimatorEventName HideHammerTrigger; // sent to the animator when the skill ends

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;
	float AttackImpact() const override { return Damage.Damage; }

	DESCRIBED(LightningStormSkillModel)
};

// A bolt at one target, which follows him.
struct LightningHammerSkillModel final : ActiveSkillModel
{
	AnimatorEventName DisableHammerEvent;      // sent to the animator when the skill ends
	std::string HammerRootPath;                // the bone that the bolt starts from; without it the bolt isn't seen
	float EffectLengthScale = 1.5f;            // size of its particles for each metre
	List<std::string> EffectsForScale = Empty; // the parts of the effect that grow like that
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
