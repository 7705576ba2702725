/*
 * Plays a finisher as a chain of awaited animations, while the animator's events shoot and drop
 * the web and deal the blows in between. Both sides work on the same target, which can be gone
 * after a wait, so they check it again before they use it.
 */
#include "game/skills/webs/WebFlipStrikeSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/TargetPositionProvider.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(WebFlipStrikeSkillModel, ActiveSkillModel, ShootAnimation, PoolAnimation, JumpAnimation, EndAnimation,
	WebImpactDamage, StrikeDamage, LaunchDamage)
MAKES(WebFlipStrikeSkillModel, WebFlipStrikeSkill)

Flow<> WebFlipStrikeSkill::SkillSequence()
{
	if (!Target())
	{
		Interrupt();
		co_return;
	}
	// Both counters start afresh on each use, since they tell the first web and the first blow
	// from the later ones.
	_webHitNumber = _hitNumber = 0;
	_changes.UseLayer(Unit(), LayerName::Skill);
	_changes.SetGravity(Unit(), false);
	co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.ShootAnimation);
	_changes.Apply(Unit(), UnitAttribute::InAir);
	co_await StartTrigger(_model.PoolAnimation);
	// LandingPlace dereferences the target, so the jump is left out without one; the end animation
	// still plays.
	if (Target())
		co_await Play<JumpAnimation>(_model.JumpAnimation, LandingPlace());
	co_await StartTrigger(_model.EndAnimation);
}

Vector3 WebFlipStrikeSkill::LandingPlace() const
{
	return RightBefore(Unit(), *Target()).Position();
}

void WebFlipStrikeSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::WebSpawn)
		SpawnWeb();
	else if (event == AnimatorEventsConfig::WebDespawn)
		_web.LetGo();
	else if (event == AnimatorEventsConfig::CheckForHit)
		Hit();
}

void WebFlipStrikeSkill::SpawnWeb()
{
	SceneObject* chest = Target() ? Target()->Skin().GetBone(HumanBone::Chest) : nullptr;
	IWebRenderer* line = chest ? _web.Shoot(_webs, Unit(), *chest) : nullptr;
	// The count rises only when a line was made, so a failed shot doesn't use up the first impact.
	if (line && _webHitNumber++ == 0)
		_impact = line->OnSpawnComplete().Subscribe([this] { FirstWebImpact(); });
}

void WebFlipStrikeSkill::FirstWebImpact()
{
	if (!Target())
		return;
	Target()->Movement().StopMove();
	SendDamage(*Target(), _model.WebImpactDamage);
}

void WebFlipStrikeSkill::Hit()
{
	if (!Target())
		return;
	// Of three hits, the first deals StrikeDamage, the second and third LaunchDamage.
	const auto hit = ConstructDamage(_hitNumber++ == 0 ? _model.StrikeDamage : _model.LaunchDamage);
	hit->Add(DamageAttribute::DisableFacing);
	SendDamage(*Target(), *hit);
}

void WebFlipStrikeSkill::FinalizeSkill()
{
	// Without this a line that completes later could still deal its damage after the skill.
	_impact.End();
	_web.LetGo();
}

} // namespace rooftop
