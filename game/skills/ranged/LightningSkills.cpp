/*
 * Runs two lightning skills by the events of their clips. The storm narrows the found targets to
 * its range when it is used, and a later event strikes all of them at once; the list must
 * therefore be set before the sequence starts. The hammer throws one bolt at one target and points
 * it anew each frame while both are there. Both raise an animator event from FinalizeSkill, so
 * that it doesn't depend on how far the clip got.
 */
#include "game/skills/ranged/LightningSkills.h"

#include "engine/assets/ContentRule.h"
#include "engine/rendering/ParticleSystem.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/StatOperation.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectPoolableElement.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(LightningStormSkillModel, ActiveSkillModel, Damage, Range, BeginMainEffectTrigger, CompleteMainEffectTrigger,
	ShowRadiusEffectTrigger, StormEffect, LightHitEffect, RadiusEffect, RadiusParticleSystemPath, Animation, HideHammerTrigger)
RULE(LightningStormSkillModel, HideHammerTrigger, Defines("event of clips"))
MAKES(LightningStormSkillModel, LightningStormSkill)
DESCRIBE_DERIVED(LightningHammerSkillModel, ActiveSkillModel, DisableHammerEvent, HammerRootPath, EffectLengthScale,
	EffectsForScale, LightEffect, NoTargetEffectDistance, Damage, ExtraImpactEffect, PlayEffectTrigger, StopEffectTrigger,
	Animation)
RULE(LightningHammerSkillModel, DisableHammerEvent, Defines("event of clips"))
MAKES(LightningHammerSkillModel, LightningHammerSkill)

static EffectPoolableElement* PlayOn(const IUnit& unit, const std::shared_ptr<const EffectPreset>& effect)
{
	return effect ? unit.Skin().CreateAndPlayEffect(*effect) : nullptr;
}

static void SetParticleSize(const SceneObject& part, float size)
{
	if (auto* particles = part.Find<ParticleSystem>())
		particles->Size = Vector3::One * size;
}

// --- The storm

LightningStormSkill::LightningStormSkill(
	IUnit& unit, const LightningStormSkillModel& model, const IConfigProviderService& configs)
	: AbstractActiveSkill(unit, model, configs), _model(model)
{
	// The model's range becomes a stat of the skill, and Range() reads that stat back, so whatever
	// else changes it counts for the targets and for the ring alike.
	const Stat range{StatsUtility::StormRange, model.Range};
	StatsStorage().AddFirstModificator(
		std::make_shared<UpdateStatsDecorator>(UpdateStatsDecorator{{{StatOperation::Plus, range}}}));
}

float LightningStormSkill::Range() { return StatsStorage().GetStat(StatsUtility::StormRange); }

void LightningStormSkill::OnUse(ButtonState)
{
	std::vector<Ref<IUnit>> near(FoundTargets().begin(), FoundTargets().end());
	// Empty references are dropped first, as the distance needs a unit. With range 5 a target at 5
	// stays and one at 5.1 goes.
	std::erase_if(near, [this](const Ref<IUnit>& unit) { return !unit || DistanceBetweenCenters(Unit(), *unit) > Range(); });
	SetFoundTargets(near);
	StartSkillSequence();
}

Flow<> LightningStormSkill::SkillSequence() { co_await StartTrigger(_model.Animation); }

void LightningStormSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == _model.BeginMainEffectTrigger)
		PlayOn(Unit(), _model.StormEffect);
	else if (event == _model.CompleteMainEffectTrigger)
		return; // the effect ends by itself
	else if (event == _model.ShowRadiusEffectTrigger)
		ShowRadius();
	else if (event == AnimatorEventsConfig::CheckForHit)
		StrikeAll();
}

void LightningStormSkill::ShowRadius()
{
	const EffectPoolableElement* effect = PlayOn(Unit(), _model.RadiusEffect);
	// Twice the range is the ring's diameter. It is divided by the ring's own scale, which
	// enlarges it again: range 6 at scale 2 gives size 6, seen as 12 across.
	if (const SceneObject* ring = effect ? effect->Object().FindChild(_model.RadiusParticleSystemPath) : nullptr)
		SetParticleSize(*ring, Range() / ring->LocalScale().x * 2);
}

void LightningStormSkill::StrikeAll()
{
	if (FoundTargets().empty())
		return;
	// The distance isn't measured again: a target that has moved out of range since the skill was
	// used is still struck.
	for (const Ref<IUnit>& target : FoundTargets())
		if (target)
			PlayOn(*target, _model.LightHitEffect);
	SendDamage(FoundTargets(), _model.Damage);
}

void LightningStormSkill::FinalizeSkill() { Unit().Animator().AnimatorEvent(_model.HideHammerTrigger.View()); }

// --- The bolt

Flow<> LightningHammerSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.Animation);
}

void LightningHammerSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == _model.PlayEffectTrigger)
	{
		// The bolt comes first because it is measured and aimed at the target, which the damage
		// may take away.
		ShowBolt();
		StrikeTarget();
	}
	else if (event == _model.StopEffectTrigger)
		_lightEffect.Hide();
}

void LightningHammerSkill::ShowBolt()
{
	// Without that bone no bolt is shown, yet the target is struck all the same.
	if (!Unit().Skin().GetBone(_model.HammerRootPath) || !_model.LightEffect)
		return;
	_lightEffect.Show(Unit(), _model.LightEffect, _model.LightEffect->Lifetime);
	const EffectPoolableElement* bolt = _lightEffect.Effect();
	if (!bolt)
		return;
	// Measured once; later frames only turn the bolt. A target 6 metres away with an
	// EffectLengthScale of 0.5 gives size 3.
	const float length = Target() ? DistanceBetweenCenters(Unit(), *Target()) : _model.NoTargetEffectDistance;
	for (const std::string& path : _model.EffectsForScale)
		if (const SceneObject* part = bolt->Object().FindChild(path))
			SetParticleSize(*part, length * _model.EffectLengthScale);
	PointBolt();
	if (Target())
		Meanwhile(FollowTarget());
}

Flow<> LightningHammerSkill::FollowTarget()
{
	// Either may vanish between two frames, and PointBolt can't do without the effect, so both are
	// checked each time.
	while (_lightEffect.Effect() && Target())
	{
		PointBolt();
		co_await NextFrame();
	}
}

void LightningHammerSkill::PointBolt() const
{
	SceneObject& bolt = _lightEffect.Effect()->Object();
	const IUnitBody& body = Unit().Body();
	const SceneObject* chest = Target() ? Target()->Skin().GetBone(HumanBone::Chest) : nullptr;
	// A target without a chest bone is treated like none: the bolt points ahead of the unit.
	const Vector3 goal = chest ? chest->Position() : body.Position() + body.Forward() * _model.NoTargetEffectDistance;
	bolt.SetRotation(Quaternion::Look(goal - bolt.Position()));
}

void LightningHammerSkill::StrikeTarget()
{
	const Ref<IUnit> target = Target();
	if (!target)
		return;
	SendDamage(*target, _model.Damage);
	// The damage may have taken the unit away, so the reference is asked again.
	if (target)
		PlayOn(*target, _model.ExtraImpactEffect);
}

void LightningHammerSkill::FinalizeSkill()
{
	Unit().Animator().AnimatorEvent(_model.DisableHammerEvent.View());
	_lightEffect.Hide();
}

} // namespace rooftop
