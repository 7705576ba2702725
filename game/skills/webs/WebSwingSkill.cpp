/*
 * Plays one swing animation and hangs the rest of the attack on its events. SkillSequence switches
 * gravity off, turns the hero to the target and waits for the clip, while AnimatorEventsListener
 * starts and stops the damage, the protection and the web as the clip reaches them. FinalizeSkill
 * ends those three again, because a skill that is cut short may not get the closing events.
 */
#include "game/skills/webs/WebSwingSkill.h"

#include "engine/scene/SceneObject.h"
#include "game/combat/LongAttacks.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"

namespace rooftop {

DESCRIBE_DERIVED(WebSwingSkillModel, ActiveSkillModel, SwingTrigger, DamageObject, SkillDurationScale, WebConstraintOffset)
MAKES(WebSwingSkillModel, WebSwingSkill)

Flow<> WebSwingSkill::SkillSequence()
{
	_changes.UseLayer(Unit(), LayerName::Skill);
	_changes.SetGravity(Unit(), false);
	co_await Play<TurnToTarget>(Target());
	_changes.Apply(Unit(), UnitAttribute::InAir);
	_changes.Apply(Unit(), UnitAttribute::FlyingUp);
	// Waits for a share of the clip: at the default scale of 0.8, a clip of 2 seconds holds the
	// skill for 1.6.
	co_await Seconds(Unit().Animator().SetTrigger(_model.SwingTrigger) * _model.SkillDurationScale);
}

void WebSwingSkill::AnimatorEventsListener(std::string_view event)
{
	if (event == AnimatorEventsConfig::StartJump)
	{
		_takeOff = UnitChanges();
		_takeOff.Apply(Unit(), UnitAttribute::Invulnerable);
	}
	else if (event == AnimatorEventsConfig::CheckForHitStart)
		StartLongAttack(Unit(), ConstructFinalDamage(_model.DamageObject), InteractionMode::Opposite, 0.3f);
	else if (event == AnimatorEventsConfig::CheckForHitEnd)
		StopLongAttack(Unit());
	else if (event == AnimatorEventsConfig::WebSpawn)
		ShootWebAhead();
	else if (event == AnimatorEventsConfig::WebDespawn)
		_web.LetGo();
}

// The web ends the protection of the leap. With the default offset it sticks 3 metres ahead of the
// hero and 8 above his position.
void WebSwingSkill::ShootWebAhead()
{
	_takeOff.TakeBack();
	const IUnitBody& body = Unit().Body();
	const auto [ahead, above] = _model.WebConstraintOffset;
	_web.Shoot(_webs, Unit(), body.Position() + body.Forward() * ahead + Vector3::Up * above);
}

void WebSwingSkill::FinalizeSkill()
{
	_web.LetGo();
	_takeOff.TakeBack();
	StopLongAttack(Unit());
}

} // namespace rooftop
