/*
 * Lifts the selected enemy with a web and lets him fall, if wanted onto a throwable thing.
 * IsAvailable finds those things and keeps them for LetFall, so it has to run before the sequence.
 * The sequence turns the hero, lifts the enemy, shoots, starts the fall and the yank together, and
 * lets go of the web shortly before the end. An interruption lets a lifted enemy fall too, and
 * FinalizeSkill takes back what still applies to him.
 */
#include "game/skills/webs/WebAirYankSkill.h"

#include "base/Log.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/ReactionKinds.h"
#include "game/combat/ThrowableEnvironment.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/steps/TurnStates.h"
#include "game/skills/throws/FindThrowables.h"
#include "game/skills/throws/ThrownThings.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitStats.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitLayers.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(WebAirYankSkillModel, ActiveSkillModel, WebShootTrigger, YankTrigger, WebDespawnToFinalDelay,
	ImpactStunAnimation, ImpactStunDuration, EnemyFallTrigger, FallDamage, FallOnThrowable, EnvironmentMinMaxSearchRadius)
MAKES(WebAirYankSkillModel, WebAirYankSkill)
DESCRIBE_DERIVED(WebAirYankSkillInSequenceRunCondition, ISkillInSequenceRunCondition)

bool WebAirYankSkillInSequenceRunCondition::Check(
	const Camera* camera, const IUnit& unit, const ActiveSkillModel& model) const
{
	// The cast throws if this condition is attached to a skill of another kind.
	const auto& yank = dynamic_cast<const WebAirYankSkillModel&>(model);
	return !FindThrowables(unit, yank.EnvironmentMinMaxSearchRadius, camera).empty();
}

bool WebAirYankSkill::IsAvailable(std::string_view family, ButtonState button)
{
	if (!AbstractWebSkill::IsAvailable(family, button))
		return false;
	if (_model.FallOnThrowable)
		_throwableEnvironments = FindThrowables(Unit(), _model.EnvironmentMinMaxSearchRadius, _cameras.MainCamera());
	return !_model.FallOnThrowable || !_throwableEnvironments.empty();
}

Flow<> WebAirYankSkill::SkillSequence()
{
	const Ref<IUnit> enemy = SelectedEnemy();
	_hasFallen = false;
	// The later steps use the enemy across several waits, so his destruction has to end the
	// sequence.
	_loss = enemy->Body().OnUnitDestroyed().Subscribe([this] { Interrupt(); });
	Log::Current().Write(LogType::Log, Format("Start attack {0}", TypeName()));
	Log::Current().Write(LogType::Log, Format("{0} Selected for airLaunched", enemy->Stats().Preset().Id));
	co_await Play<TurnToTarget>(enemy.Get());
	Lift(*enemy);
	co_await StartTrigger(_model.WebShootTrigger);
	LetFall(*enemy);
	const float yank = Unit().Animator().SetTrigger(_model.YankTrigger);
	// If the yank takes 1.2 seconds and the delay is 0.3, the web lets go after 0.9. A yank
	// shorter than the delay lets go at once, but the full delay still follows.
	co_await Seconds(std::max(yank - _model.WebDespawnToFinalDelay, 0.0f));
	Web.LetGo(true);
	co_await Seconds(_model.WebDespawnToFinalDelay);
}

void WebAirYankSkill::AnimatorEventsListener(std::string_view event)
{
	// The web is fastened to the chest bone itself, so its end follows him as he moves. Without
	// such a bone no web appears, and the skill goes on.
	if (event == AnimatorEventsConfig::WebSpawn && SelectedEnemy())
		if (SceneObject* chest = SelectedEnemy()->Skin().GetBone(HumanBone::Chest))
			Web.Shoot(_webs, Unit(), *chest);
}

void WebAirYankSkill::Lift(IUnit& enemy)
{
	_lifted = UnitChanges();
	_lifted.Apply(enemy, UnitAttribute::InAir);
	_lifted.UseLayer(enemy, LayerName::Skill);
	_lifted.SetGravity(enemy, false);
	// Comes before the stun, which it would otherwise end as well.
	enemy.CombatManager().ReactionManager().InterruptAll();
	Stun(enemy, _model.ImpactStunAnimation, _model.ImpactStunDuration);
}

void WebAirYankSkill::LetFall(IUnit& enemy)
{
	// Set before the reactions start, so that an interruption from here on does not make him fall
	// a second time.
	_hasFallen = true;
	auto fall = Make<TweenFallDownReactionData>();
	fall->FallAnimation = _model.EnemyFallTrigger;
	// The length is asked of the enemy's own animator, so the fall lasts as long as his animation
	// does.
	fall->FallDuration = enemy.Animator().GetDuration(_model.EnemyFallTrigger);
	if (_model.FallOnThrowable)
		fall->FallTarget = PickThrowable(_throwableEnvironments);
	auto landing = Make<GroundHitReactionData>();
	landing->GroundHitDamage = Owned<DamageObject>(ConstructDamage(_model.FallDamage));
	// The order counts: he falls first, and the ground hit with its damage comes after.
	const Owned<UnitReactionData> sequence[] = {std::move(fall), std::move(landing)};
	enemy.CombatManager().ReactionManager().TryStart(sequence);
	_lifted.TakeBack();
}

void WebAirYankSkill::OnInterrupt()
{
	if (IUnit* enemy = SelectedEnemy(); enemy && !_hasFallen)
		LetFall(*enemy);
	AbstractWebSkill::OnInterrupt();
}

void WebAirYankSkill::FinalizeSkill()
{
	// Otherwise the enemy's destruction after the end would still interrupt this skill.
	_loss.End();
	// Needed for endings in which LetFall did not run, such as when the enemy is gone.
	_lifted.TakeBack();
	AbstractWebSkill::FinalizeSkill();
}

} // namespace rooftop
