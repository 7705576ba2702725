/*
 * Plays the begin, loop and complete animations while events of the clips switch a burning beam on
 * and off. `_beam` holds both the burning and the player's turning, so SwitchOff stops the two
 * together. FinalizeSkill calls it too, which covers a skill that ends before the clip's own
 * event.
 */
#include "game/skills/ranged/LaserSkill.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "engine/rendering/ParticleSystem.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "studio/effects/EffectPoolableElement.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(LaserSkillModel, ActiveSkillModel, LaserDuration, LaserDistance, LaserLayer, EnableLaserAnimationEvent,
	DisableLaserAnimationEvent, RotationSpeed, LaserEffect, Combo, AnimationBegin, AnimationLoop, AnimationComplete)
MAKES(LaserSkillModel, LaserSkill)

void LaserSkillModel::Check() const { Combo.CheckHasAttacks(1); }

// In a fight the laser needs an enemy to begin with.
bool LaserSkill::IsAvailable(std::string_view family, ButtonState button)
{
	return AbstractActiveSkill::IsAvailable(family, button) && (FoundTarget() || !Unit().State().InBattle().Value());
}

Flow<> LaserSkill::SkillSequence()
{
	co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.AnimationBegin);
	if (Unit().Team() == UnitType::Player)
		_beam.Start(Play<RotateUnitState>([this] { return Unit().State().PureStickDirection(); }, _model.RotationSpeed));
	// Not awaited: LaserDuration, not the clip, decides how long the loop is held.
	Unit().Animator().SetTrigger(_model.AnimationLoop);
	co_await Seconds(_model.LaserDuration);
	co_await StartTrigger(_model.AnimationComplete);
}

void LaserSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == _model.EnableLaserAnimationEvent)
		SwitchOn();
	else if (event == _model.DisableLaserAnimationEvent)
		SwitchOff();
}

void LaserSkill::SwitchOn()
{
	_laserEffect.Show(Unit(), _model.LaserEffect, _model.LaserEffect ? _model.LaserEffect->Lifetime : 0);
	EffectPoolableElement* effect = _laserEffect.Effect();
	if (auto* beam = effect ? effect->Object().FindInChildren<ParticleSystem>() : nullptr)
		beam->Speed = _model.LaserDistance;
	// Burning begins only with a target found by now; otherwise the beam is just shown.
	if (IUnit* target = FoundTarget())
		_beam.Start(Burn(target));
}

void LaserSkill::SwitchOff()
{
	_beam.Stop();
	_laserEffect.Hide();
}

// Burns the first target wherever the unit looks, and then whoever is in the beam.
Flow<> LaserSkill::Burn(Ref<IUnit> target)
{
	constexpr float DelayBetweenHits = 0.1f;
	while (true)
	{
		if (target)
			co_await Strike(*target, _model.Combo.Attacks[0]);
		// With nobody in the beam this is the loop's only pause; without it the loop would spin
		// and never give control back. It ends when `_beam` is stopped.
		co_await Seconds(DelayBetweenHits);
		target = FindInBeam();
	}
}

IUnit* LaserSkill::FindInBeam() const
{
	const IUnitBody& body = Unit().Body();
	// Half the scaled height: a body 2 metres high with scale 1.5 sends its ray from 1.5 metres
	// above its position.
	const Vector3 origin = body.Position() + Vector3::Up * (body.Height() * body.Transform().LocalScale().y / 2);
	const auto hit = Physics::Current().CastRay({origin, body.Forward()}, _model.LaserDistance, _model.LaserLayer);
	// Only the first thing hit counts, so a wall on the laser's layers shields whoever is behind
	// it: it has no unit and gives null.
	return hit ? hit->Collider->Object().Find<IUnit>() : nullptr;
}

} // namespace rooftop
