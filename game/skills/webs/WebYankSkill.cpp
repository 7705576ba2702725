/*
 * Drags the selected enemy towards the hero while the yank clip plays. SkillSequence stuns him
 * before the pull begins, and OnInterrupt breaks off a pull that is still under way.
 */
#include "game/skills/webs/WebYankSkill.h"

#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"

namespace rooftop {

DESCRIBE_DERIVED(
	WebYankSkillModel, ActiveSkillModel, YankBeginTrigger, YankTrigger, YankCurve, YankAnimationTimeScale, YankStun)
MAKES(WebYankSkillModel, WebYankSkill)

Flow<> WebYankSkill::SkillSequence()
{
	_changes.DisableRootMotion(*SelectedEnemy());
	co_await StartTrigger(_model.YankBeginTrigger);
	const float duration = Unit().Animator().SetTrigger(_model.YankTrigger);
	StunEnemy();
	co_await UnlessStopped();
	// Asked again, since the enemy may be gone after the stun and the wait.
	if (SelectedEnemy())
		_pulled.Pull(Unit(), *SelectedEnemy(), duration, 0.6f, _model.YankCurve);
	co_await Seconds(duration * _model.YankAnimationTimeScale);
	Web.LetGo(true);
}

void WebYankSkill::StunEnemy()
{
	if (SelectedEnemy())
		SendDamage(*SelectedEnemy(), *ConstructFinalDamage(_model.YankStun));
}

void WebYankSkill::OnInterrupt()
{
	// An enemy caught halfway is stunned anew once the pull has stopped; before or after the pull
	// there is nothing to break off.
	if (_pulled.IsUnderWay())
	{
		_pulled.Stop();
		StunEnemy();
	}
	AbstractWebSkill::OnInterrupt();
}

} // namespace rooftop
