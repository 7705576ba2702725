/*
 * Holds the table of an enemy's states and the conditions that lead from one to the next. In a
 * fight he goes from searching to a found target, waits, gets ready, attacks on his turn and
 * begins again; when he loses his target he goes to look for it, looks around and walks home. The
 * conditions read his state data, his turn, his skills and whether he is dodging, but assign
 * nothing to that data themselves. Danger, spawning and blows can interrupt him in any state.
 */
#include "game/enemies/behaviour/EnemyBehaviour.h"

#include "base/random/RandomServiceProvider.h"
#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/enemies/EnemyBehaviourConfig.h"
#include "game/enemies/behaviour/EnemyBehaviourStateData.h"
#include "game/enemies/controller/EnemyController.h"
#include "game/enemies/turns/AttackToken.h"
#include "game/enemies/turns/Bot.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

// The first line whose condition holds counts. Those for any state come first, and keep him in their state until they don't.
EnemyBehaviour::EnemyBehaviour(EnemyController& enemy)
	: _enemy(enemy), _dead(enemy), _afraid(enemy), _targetDead(enemy), _targetChanged(enemy), _spawning(enemy),
	  _attack(enemy), _takeHit(enemy), _backToSpawnPoint(enemy), _lookAround(enemy), _readyToAttack(enemy),
	  _searchingForTarget(enemy), _targetFound(enemy), _targetLost(enemy), _wait(enemy), _evasion(enemy)
{
	using Mind = EnemyBehaviour;

	// Several of these may hold at once, and then the upper one wins: who is hit and dies of it is
	// dead, and doesn't enter the state for hits.
	FromAnyState(_dead, &Mind::IsDead);
	FromAnyState(_afraid, &Mind::IsAfraid);
	FromAnyState(_targetDead, &Mind::IsTargetDead);
	FromAnyState(_targetChanged, &Mind::IsTargetChanged);
	FromAnyState(_spawning, &Mind::IsSpawning);
	// This line and the one above exclude each other. Both need an enemy who isn't initialized
	// yet, and this one takes those who have nothing to do before they search.
	FromAnyState(_searchingForTarget, &Mind::IsThereAlready);
	FromAnyState(_takeHit, &Mind::IsHit);

	From(_spawning, _searchingForTarget, &Mind::IsInitialized);
	From(_searchingForTarget, _targetFound, &Mind::IsTargetFound);
	// The same condition led him into `_targetFound`, so he only passes through it unless the
	// target is gone again meanwhile.
	From(_targetFound, _wait, &Mind::IsTargetFound);

	// Readiness stands before the lost target, and dodging comes last: who could attack does not
	// dodge from here.
	From(_wait, _readyToAttack, &Mind::IsReadyToAttack);
	From(_wait, _targetLost, &Mind::IsTargetLost);
	From(_wait, _evasion, &Mind::CanEvade);
	From(_readyToAttack, _targetLost, &Mind::IsTargetLost);
	From(_readyToAttack, _attack, &Mind::HasTurn);
	From(_readyToAttack, _evasion, &Mind::CanEvade);
	// Without a token he goes back to readiness if he can attack, and otherwise waits by the last
	// of these lines. While his token is `Ready`, neither applies.
	From(_attack, _readyToAttack, &Mind::IsReadyAgain);
	From(_attack, _targetLost, &Mind::IsTargetLost);
	From(_attack, _wait, &Mind::ReadyToWait);
	From(_takeHit, _wait, &Mind::ReadyToWait);
	From(_takeHit, _readyToAttack, &Mind::IsReadyToAttack);
	From(_evasion, _wait, &Mind::HasEvaded);
	From(_evasion, _readyToAttack, &Mind::IsReadyToAttack);

	// These two conditions are opposites, so once the change is no longer flagged there is always
	// a way out of `_targetChanged`.
	From(_targetChanged, _wait, &Mind::IsTargetFound);
	From(_targetChanged, _targetLost, &Mind::IsTargetGone);
	From(_targetDead, _searchingForTarget, &Mind::IsTargetAlive);
	From(_targetLost, _targetFound, &Mind::IsTargetFound);
	// The walk to the lost target and the walk home both end by `IsReachPoint`. If it were still
	// set from the first, the second would end at once.
	From(_targetLost, _lookAround, &Mind::HasArrived);
	From(_lookAround, _targetFound, &Mind::IsTargetFound);
	From(_lookAround, _backToSpawnPoint, &Mind::CanReturnToSpawn);
	From(_backToSpawnPoint, _targetFound, &Mind::IsTargetFound);
	From(_backToSpawnPoint, _searchingForTarget, &Mind::HasArrived);
}

void EnemyBehaviour::WhenDisabled()
{
	// No state may be active yet. The cast isn't checked, so every state of this machine must
	// derive from `EnemyBehaviourAbstractState`.
	if (auto* state = static_cast<EnemyBehaviourAbstractState*>(ActiveState()))
		state->WhenDisabled();
}

// --- Whatever he is doing

bool EnemyBehaviour::IsDead() const { return rooftop::IsDead(_enemy.Unit()); }
bool EnemyBehaviour::IsAfraid() const { return _enemy.Data().IsAfraid; }

bool EnemyBehaviour::IsTargetDead() const
{
	const IUnit* target = _enemy.Target();
	return target && rooftop::IsDead(*target);
}

bool EnemyBehaviour::IsTargetChanged() const { return _enemy.Data().IsTargetChanged; }

bool EnemyBehaviour::IsSpawning() const
{
	const EnemyBehaviourStateData& data = _enemy.Data();
	// By default the tactic is `Spawning`, so this holds until `IsInitialized` is set. Who begins
	// with `SearchingForTarget` skips it, unless he has a spawning point to reach.
	return !data.IsInitialized && (data.Tactic == EnemyTactic::Spawning || data.HasSpawningPoint);
}

bool EnemyBehaviour::IsThereAlready() const { return !_enemy.Data().IsInitialized && !IsSpawning(); }
bool EnemyBehaviour::IsHit() const { return _enemy.Data().TakeHit; }

// --- The fight

bool EnemyBehaviour::IsTargetFound() const { return _enemy.Data().IsTargetFound(); }
bool EnemyBehaviour::IsTargetGone() const { return !IsTargetFound(); }

bool EnemyBehaviour::IsTargetLost() const
{
	// The flag alone isn't enough: he also finishes his running skill and the pause before he may
	// attack. With an `AllowedToAttackTime` of 12 he stays in the fight at 11.5, even if nobody is
	// in sight.
	return _enemy.Data().IsTargetLost && _enemy.Data().AllowedToAttackTime < GameTime()
		&& !_enemy.Unit().CombatManager().ActiveSkills().HasRunningSkill();
}

bool EnemyBehaviour::IsReadyToAttack() const { return !_evasion.IsEvading() && _enemy.ReadyToAttack(); }
bool EnemyBehaviour::IsReadyAgain() const { return !_enemy.Bot().HasToken() && _enemy.ReadyToAttack(); }
bool EnemyBehaviour::HasTurn() const { return !_evasion.IsEvading() && _enemy.Bot().HasToken(); }

bool EnemyBehaviour::ReadyToWait() const
{
	// A token that is still `Ready` stands for an attack to come, so he mustn't wait yet. A token
	// in another status doesn't hold him.
	const AttackToken* token = _enemy.Bot().Token();
	return (!token || token->Status() != AttackTokenStatus::Ready) && !_enemy.ReadyToAttack();
}

bool EnemyBehaviour::HasEvaded() const { return !_evasion.IsEvading() && ReadyToWait(); }

bool EnemyBehaviour::CanEvade() const
{
	const EnemyBehaviourConfiguration& configuration = _enemy.Configuration();
	const IUnit* target = _enemy.Target();
	// The draw comes last, so that chance is only asked when he really could dodge. With the
	// default of 5 in a row, a count of 4 allows one more and a count of 5 none; a draw of 0.2 is
	// below the default chance of 0.3 and makes him dodge.
	return configuration.CanUseEvasion && !_evasion.IsEvading() && _enemy.Unit().CanMove()
		&& _enemy.Unit().Body().IsGrounded() && target && target->State().Attributes().Has(UnitAttribute::UsingSkill)
		&& _enemy.Data().EvasionsInARow < configuration.MaxEvasionsInARow
		&& RandomServiceProvider::GetDefault()->Value() < configuration.EvasionChance;
}

// --- The way home

bool EnemyBehaviour::HasArrived() const { return _enemy.Data().IsReachPoint; }

bool EnemyBehaviour::CanReturnToSpawn() const
{
	// If he stopped running at 20 and stands for 3 seconds, he may go home after 23. A new target
	// keeps him from it.
	return !IsTargetFound() && _enemy.Data().TargetLostTime + _enemy.Configuration().EnemyStandTime < GameTime();
}

} // namespace rooftop
