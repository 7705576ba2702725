/*
 * Steps of a skill that last as long as an animation or a reaction. PlayAnimation listens to the
 * animator from its construction until Exit, and passes what it hears to a virtual listener, which
 * DamageAnimation extends to deal damage. JumpAnimation moves the body beside the clip and must
 * undo its changes however it ends.
 */
#include "game/skills/steps/AnimationStates.h"

#include "engine/flow/Waits.h"
#include "engine/tween/ObjectTweens.h"
#include "game/combat/DamageObject.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE(JumpAnimationSettings, Trigger, EnabledAxis, HeightCurve, DistanceCurve)

PlayAnimation::PlayAnimation(IUnit& unit, AnimatorTriggerInfo trigger, float durationScale)
	: BaseSkillState(unit), _trigger(std::move(trigger)), _durationScale(durationScale)
{
	_animatorEvents = unit.Animator().AnimationEvent().Subscribe([this](std::string_view event) {
		const auto whileItIsTold = shared_from_this(); // a listener may end the skill, which would delete this step
		AnimatorEventsListener(event);
	});
}

Flow<> PlayAnimation::Play()
{
	const float duration = Unit().Animator().SetTrigger(_trigger);
	// A clip of 2 seconds with a scale of 0.5 ends the step after 1 second.
	co_await Seconds(duration * _durationScale);
}

DamageAnimation::DamageAnimation(
	IUnit& unit, IUnit& target, std::shared_ptr<const DamageObject> damage, AnimatorTriggerInfo trigger)
	: PlayAnimation(unit, std::move(trigger)), _target(target), _damage(std::move(damage))
{
}

void DamageAnimation::AnimatorEventsListener(std::string_view event)
{
	// Subscribers hear the event before the damage is sent.
	PlayAnimation::AnimatorEventsListener(event);
	if (event == AnimatorEventsConfig::CheckForHit)
		Unit().CombatManager().SendDamage(*_damage, {&_target, 1});
}

// The settings are kept by reference and must outlive the step.
JumpAnimation::JumpAnimation(IUnit& unit, const JumpAnimationSettings& settings, const Vector3& position)
	: PlayAnimation(unit, settings.Trigger), _settings(settings), _position(position)
{
	// Otherwise the clip's own movement would compete with the tweens.
	_changes.DisableRootMotion(unit);
}

Flow<> JumpAnimation::Play()
{
	const float duration = Unit().Animator().SetTrigger(_trigger);
	SceneObject& body = Unit().Body().Transform();
	if (_settings.EnabledAxis.x == 0)
		_x = ObjectTweens::MoveTo(body, &Vector3::x, _position.x, duration).SetEase(_settings.DistanceCurve);
	if (_settings.EnabledAxis.y == 0)
		_y = ObjectTweens::MoveTo(body, &Vector3::y, _position.y, duration).SetEase(_settings.HeightCurve);
	if (_settings.EnabledAxis.z == 0)
		_z = ObjectTweens::MoveTo(body, &Vector3::z, _position.z, duration);
	co_await Seconds(duration);
	// Brings in the axes that had no tween, and sets the exact end for the others.
	Unit().Body().MoveTo(_position);
	_changes.TakeBack();
}

// Can come in the middle of the jump, so the tweens are killed here, or they would go on moving
// the body. After a full Play the changes are taken back a second time.
void JumpAnimation::Exit()
{
	PlayAnimation::Exit();
	_changes.TakeBack();
	for (const Tween& tween : {_x, _y, _z})
		tween.Kill();
}

Flow<> ReactionState::Play()
{
	IUnitReactionManager& reactions = Unit().CombatManager().ReactionManager();
	// Looked up before TryStart, because the data is moved away there. For the same reason Play
	// works only once for each step.
	const IUnitReaction& reaction = reactions.GetReaction(KindOf(*_reaction));
	reactions.TryStart(std::move(_reaction));
	// If the reaction isn't running after TryStart, the step ends without waiting a frame.
	while (reaction.Status() == SkillStatus::Running)
		co_await NextFrame();
}

} // namespace rooftop
