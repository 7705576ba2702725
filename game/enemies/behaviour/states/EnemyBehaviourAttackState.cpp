/*
 * Plays an attack as a flow that stretches over many frames, while the update merely starts a new
 * one when none is pending. The flow checks that he may begin, takes a series and plays its steps
 * in order: come in range, threaten, strike. A series played to its end uses up the token and
 * starts the cooldown; a broken one interrupts the token. Leaving the state stops the flow and
 * clears the threat, wherever the attack was.
 */
#include "game/enemies/behaviour/states/EnemyBehaviourAttackState.h"

#include "base/random/RandomUtility.h"
#include "engine/flow/Waits.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/core/UntilItEnds.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/enemies/behaviour/TargetDetection.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/enemies/series/SeriesSystem.h"
#include "game/enemies/series/SkillsSeriesConfig.h"
#include "game/enemies/turns/AttackToken.h"
#include "game/enemies/turns/Bot.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/movement/NavMeshMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/units/AttackThreat.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitGeometry.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_INTERFACE(EnemyBehaviourAttackState)

EnemyBehaviourAttackState::EnemyBehaviourAttackState(EnemyController& enemy)
	: EnemyBehaviourAbstractState(enemy), _flows(enemy)
{
}

void EnemyBehaviourAttackState::Enter()
{
	// The evasion state counts this up; an attack breaks the row.
	Data().EvasionsInARow = 0;
	Enemy().StopMovementTactic();
	NotifyAllies(Enemy());
	SetAgroState(true);
}

void EnemyBehaviourAttackState::Exit()
{
	Enemy().Bot().InterruptToken();
	Unit().State().ResetThreat();
	_flows.Stop();
}

void EnemyBehaviourAttackState::OnUpdate()
{
	if (!_attack.IsPending())
		_attack = _flows.Start(UntilItEnds(Attack(), "An enemy's attack", [this](bool isDone) {
			// Runs however the flow ends. An attack that breaks off while he makes ready leaves a
			// threat behind, which is cleared only here.
			Unit().State().ResetThreat();
			if (!isDone)
				Enemy().Bot().LoseTurn();
		}));
}

bool EnemyBehaviourAttackState::CanBegin() const
{
	// A skill that still runs holds up the next series, unless the configuration lifts this.
	const bool isFree = Configuration().DoNotWaitForSkillCompletions
		|| !Unit().CombatManager().ActiveSkills().HasRunningSkill();
	return Enemy().Bot().HasToken() && Unit().CanUseSkill() && isFree;
}

Flow<> EnemyBehaviourAttackState::Attack()
{
	// The conditions are checked after the wait, so they hold for the frame in which he really
	// begins.
	co_await NextFrame();
	const SkillsSeries* series = CanBegin() ? Enemy().Series().TryGetAvailableSeries() : nullptr;
	bool goesOn = series != nullptr;
	// Only stored here; the cooldown starts to count in `EndTurn`.
	if (series && Configuration().UseCustomAttackSeriesCooldown)
		Data().AttackCooldown = series->Config.SeriesCooldown;
	for (int i = 0; goesOn && i < series->Config.Skills.Count(); ++i)
		goesOn = co_await Play(&series->Config.Skills[i]);
	if (goesOn)
		EndTurn();
	else
		Enemy().Bot().InterruptToken();
}

void EnemyBehaviourAttackState::EndTurn() const
{
	// The token is marked as used before it is given back. The cooldown counts from the end of the
	// series: if it ends at 40 with a cooldown of 3, he may attack again from 43.
	Enemy().Series().OnSeriesUsed();
	if (AttackToken* token = Enemy().Bot().Token())
		token->Use();
	Enemy().Bot().TryReturnToken();
	Data().AllowedToAttackTime = GameTime() + Data().AttackCooldown;
}

// Plays one step: he runs until he is in range, makes ready, and strikes wherever his target is by then. False if somebody has
// kept him from it.
Flow<bool> EnemyBehaviourAttackState::Play(const SkillsSeriesStepConfig* next)
{
	// The flow keeps just the pointer across frames, so the step must outlive it.
	const SkillsSeriesStepConfig& step = *next;
	Vector3 spot = Unit().Body().Position();
	while (!TryComeInRange(step))
	{
		DetectTarget(Enemy(), Attention::Fighting);
		// Only more than 1 unit from the last spot counts as progress. From 0, a place at 0.6
		// changes nothing; 1.2 counts, and becomes the spot to measure from.
		if (const Vector3 place = Unit().Body().Position(); Distance(place, spot) > 1)
		{
			spot = place;
			TellProgress(); // whoever doesn't get from the spot loses his turn
		}
		co_await NextFrame();
	}
	// With a delay of 2, the progress after 0.5 seconds is 0.25. A delay of 0 skips the loop, and
	// so the division too.
	const float delay = RandomUtility::GetRandom(step.Delay);
	for (float time = 0; time < delay; time += FrameTime())
	{
		DetectTarget(Enemy(), Attention::Fighting);
		Enemy().LookAtTarget();
		TellProgress();
		SetThreat(time / delay);
		co_await NextFrame();
	}
	// The target may have gone, or he may have been stunned or the like, while he made ready.
	if (!Enemy().Target() || !Unit().CanUseSkill())
		co_return false;

	SetThreat(1);
	const Ref<IActiveSkill> skill = Unit().CombatManager().ActiveSkills().Get(*step.Skill);
	// An earlier step that didn't wait for its end may have left this skill running; then it is
	// continued, not begun anew.
	if (skill->Status() == SkillStatus::Running)
		skill->TryContinue(skill->UseTrigger());
	else
		skill->Use(ButtonState::None, {});
	while (!step.DoNotWaitForSkillEnd && skill && skill->Status() == SkillStatus::Running)
	{
		DetectTarget(Enemy(), Attention::Fighting, false);
		TellProgress();
		co_await NextFrame();
	}
	Unit().State().ResetThreat();
	// A hit taken by now breaks the series, even if the blow was struck.
	co_return !Data().TakeHit;
}

void EnemyBehaviourAttackState::TellProgress() const
{
	if (AttackToken* token = Enemy().Bot().Token())
		token->TellProgress();
}

void EnemyBehaviourAttackState::SetThreat(float progress) const
{
	Unit().State().SetThreat(progress * (Configuration().UseThreatMaxValue ? 1 : MinimalThreat));
}

bool EnemyBehaviourAttackState::TryComeInRange(const SkillsSeriesStepConfig& step) const
{
	const IUnit* target = Enemy().Target();
	if (!target || !target->IsActive())
		return false;
	if (Vector2Utility::IsBetween(step.UseSkillDistance, HorizontalDistanceToCollider(Unit(), *target)))
	{
		Unit().Movement().StopMove();
		Enemy().LookAtTarget();
		return true;
	}
	// Points from the target to him, so he stays on his side of it, and backs away if he is too
	// close. The range is measured up to the collider but the place from the centre, hence the
	// radii: a middle of 2 and radii of 1 together give 3.
	const Vector3 way = Unit().Body().Position() - target->Body().Position();
	const float distance = Vector2Utility::MedianPosition(step.UseSkillDistance) + BothRadii(Unit(), *target);
	const Vector3 place = target->Body().Position() + Vector2Utility::SetYAxis(way, 0).Normalized() * distance;
	const bool isRun = Unit().Movement().Settings().Stats.RunByDefaultAtSkill;
	Enemy().EnemyMovement().MoveAndLook(place, target->Body().Position(), isRun);
	return false;
}

} // namespace rooftop
