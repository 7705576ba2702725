/*
 * Carries out the states that need only a few lines each. They mostly steer through the
 * controller: they pick or stop a movement tactic, tell allies about targets, hand back the attack
 * token, and set or clear flags in the shared state data. Where a state waits in a fight, entering
 * picks a tactic and both kinds of update keep it going. Skills run by themselves once used; a
 * state only asks whether they still do.
 */
#include "game/enemies/behaviour/states/SimpleBehaviourStates.h"

#include "game/combat/ICombatManager.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/enemies/behaviour/TargetDetection.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/enemies/turns/Bot.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

DESCRIBE_INTERFACE(EnemyBehaviourSearchingForTargetState)
DESCRIBE_INTERFACE(EnemyBehaviourTargetFoundState)
DESCRIBE_INTERFACE(EnemyBehaviourBackToSpawnPointState)
DESCRIBE_INTERFACE(EnemyBehaviourWaitState)
DESCRIBE_INTERFACE(EnemyBehaviourReadyToAttackState)
DESCRIBE_INTERFACE(EnemyBehaviourEvasionState)
DESCRIBE_INTERFACE(EnemyBehaviourTakeHitState)
DESCRIBE_INTERFACE(EnemyBehaviourTargetChangedState)
DESCRIBE_INTERFACE(EnemyBehaviourTargetDeadState)
DESCRIBE_INTERFACE(EnemyBehaviourAfraidState)
DESCRIBE_INTERFACE(EnemyBehaviourDeadState)

static bool IsRunning(const Ref<IActiveSkill>& skill) { return skill && skill->Status() == SkillStatus::Running; }

// --- Until there is a fight

void EnemyBehaviourSearchingForTargetState::Enter()
{
	// Whoever gets as far as this counts as initialized, whichever way he came.
	Data().IsInitialized = true;
	Enemy().StopMovementTactic();
	Unit().Animator().ToggleTrigger(UnitAnimatorUtility::BehaviourScenarioTrigger);
	Unit().Animator().SetAnimatorBool(UnitAnimatorUtility::IsRelaxed, true);
}

void EnemyBehaviourSearchingForTargetState::Exit()
{
	Unit().Animator().SetAnimatorBool(UnitAnimatorUtility::IsRelaxed, false);
}

void EnemyBehaviourSearchingForTargetState::OnUpdate()
{
	EnemyBehaviourAbstractState::OnUpdate();
	if (!Data().IsTargetFound())
		SetAgroState(false); // whoever fell may be gone before he gets up
}

void EnemyBehaviourTargetFoundState::Enter() { NotifyAllies(Enemy()); }

void EnemyBehaviourBackToSpawnPointState::Enter()
{
	SetAgroState(false);
	// Cleared first, so that an arrival reported earlier doesn't end this walk before it begins.
	Data().IsReachPoint = false;
	// `WalkHome` makes him solid to his allies again when it ends.
	SetCollisionIgnore(true);
}

void EnemyBehaviourBackToSpawnPointState::OnUpdate()
{
	EnemyBehaviourAbstractState::OnUpdate();
	Data().IsReachPoint = WalkHome();
}

// --- In a fight

void EnemyBehaviourWaitState::Enter()
{
	Enemy().SetRandomMovementTactic(EnemyTactic::Wait);
	SetAgroState(true);
}

bool EnemyBehaviourWaitState::IsInteracting() const { return IsRunning(_interactionSkill); }

// True while an interaction runs or has just begun, and then the waiting tactic must leave him
// alone. False if none is prepared or he can't use skills now; the next update asks again.
bool EnemyBehaviourWaitState::TryRunInteraction()
{
	if (IsInteracting())
		return true;
	// Replaced in each update without a running interaction, so a skill that couldn't start isn't
	// held on to.
	_interactionSkill = Unit().CombatManager().SkillTaskManager().GetPreparedSkill("Interaction");
	if (!_interactionSkill || !Unit().CanUseSkill())
		return false;
	_interactionSkill->Use(ButtonState::None, {});
	return true;
}

void EnemyBehaviourWaitState::OnUpdate()
{
	DetectTarget(Enemy(), Attention::Fighting);
	if (!TryRunInteraction())
		Enemy().WaitTacticLoop(EnemyTactic::Wait);
}

void EnemyBehaviourWaitState::OnLightUpdate()
{
	// Only moves him on; new interactions start in the full update.
	if (!IsInteracting())
		Enemy().WaitTacticLoop(EnemyTactic::Wait);
}

void EnemyBehaviourReadyToAttackState::Enter()
{
	Enemy().SetRandomMovementTactic(EnemyTactic::ReadyToAttack);
	SetAgroState(true);
}

void EnemyBehaviourReadyToAttackState::OnUpdate()
{
	DetectTarget(Enemy(), Attention::Fighting);
	Enemy().WaitTacticLoop(EnemyTactic::ReadyToAttack);
}

void EnemyBehaviourReadyToAttackState::OnLightUpdate() { Enemy().WaitTacticLoop(EnemyTactic::ReadyToAttack); }

EnemyBehaviourEvasionState::EnemyBehaviourEvasionState(EnemyController& enemy) : EnemyBehaviourAbstractState(enemy)
{
	// The skill is added once, along with the state. Without leave to evade it stays empty, so
	// entering does nothing and `IsEvading` is false.
	if (Configuration().CanUseEvasion)
		_skill = Unit().CombatManager().ActiveSkills().Add(Configuration().EvadeSkillModel);
}

void EnemyBehaviourEvasionState::Enter()
{
	// Returns before the count, so that only evasions that really start add to the row.
	if (!_skill || !_skill->IsAvailable(_skill->Family(), _skill->UseTrigger()))
		return;
	++Data().EvasionsInARow;
	_skill->Use(ButtonState::None, {});
}

bool EnemyBehaviourEvasionState::IsEvading() const { return IsRunning(_skill); }

void EnemyBehaviourTakeHitState::Enter()
{
	// The attack state reads this flag after each blow; left set, it would break his next series
	// at the first step.
	Data().TakeHit = false;
	NotifyAllies(Enemy());
	// A hit ends his turn, so the token goes back.
	Enemy().Bot().TryReturnToken();
}

void EnemyBehaviourTakeHitState::OnUpdate()
{
	EnemyBehaviourAbstractState::OnUpdate();
	// Cleared again in each update, so further hits during this state are used up here too.
	Data().TakeHit = false;
}

void EnemyBehaviourTargetChangedState::Enter() { NotifyAllies(Enemy()); }

void EnemyBehaviourTargetChangedState::OnUpdate()
{
	EnemyBehaviourAbstractState::OnUpdate();
	// Cleared at the end of the update and not on entering, so the flag stays set until the first
	// update is over.
	Data().IsTargetChanged = false;
}

// --- When it is over

void EnemyBehaviourTargetDeadState::Enter()
{
	Enemy().StopMovementTactic();
	Unit().Movement().StopMove();
	Enemy().Bot().ForceReturnToken();
}

// Doesn't call the base update, so he seeks no targets while he is afraid.
void EnemyBehaviourAfraidState::OnUpdate() { Enemy().WaitTacticLoop(EnemyTactic::Afraid); }
void EnemyBehaviourAfraidState::OnLightUpdate() { Enemy().WaitTacticLoop(EnemyTactic::Afraid); }

void EnemyBehaviourDeadState::Enter()
{
	SetAgroState(false);
	Enemy().StopMovementTactic();
	Unit().Movement().StopMove();
}

} // namespace rooftop
