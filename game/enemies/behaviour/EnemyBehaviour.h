/*
 * Declares the state machine of one enemy, which owns all his states and the conditions between
 * them. Each state gets the same `EnemyController`, and through its data the states and the
 * conditions work together.
 */
#pragma once

#include "game/enemies/behaviour/states/EnemyBehaviourAttackState.h"
#include "game/enemies/behaviour/states/EnemyBehaviourLookAroundState.h"
#include "game/enemies/behaviour/states/EnemyBehaviourSpawningState.h"
#include "game/enemies/behaviour/states/EnemyBehaviourTargetLostState.h"
#include "game/enemies/behaviour/states/SimpleBehaviourStates.h"
#include "studio/StateMachine.h"

namespace rooftop {

// Decides what an enemy does next. The source has a table that tells which state follows which.
class EnemyBehaviour final : public StateMachine
{
public:
	// Keeps a reference to the enemy and gives it to every state, so he must outlive this object.
	explicit EnemyBehaviour(EnemyController& enemy);

	// Passes the news on to the active state, if there is one, so that it can react.
	void WhenDisabled();

private:
	bool IsDead() const;
	bool IsAfraid() const;
	bool IsTargetDead() const;
	// Also true without any target, so he leaves the state for a dead target when the target is
	// gone altogether.
	bool IsTargetAlive() const { return !IsTargetDead(); }
	bool IsTargetChanged() const;
	bool IsTargetGone() const;
	bool IsSpawning() const;
	// Not the same as the flag `IsInitialized` in his data: it also holds for who never had to
	// spawn.
	bool IsInitialized() const { return !IsSpawning(); }
	bool IsThereAlready() const;
	bool IsHit() const;
	bool IsTargetFound() const;
	bool IsTargetLost() const;
	bool IsReadyToAttack() const;
	bool IsReadyAgain() const; // he could attack, but it isn't his turn any more
	bool HasTurn() const;
	bool ReadyToWait() const;
	bool HasEvaded() const;
	bool CanEvade() const;
	bool HasArrived() const;
	bool CanReturnToSpawn() const;

	EnemyController& _enemy;

	EnemyBehaviourDeadState _dead;
	EnemyBehaviourAfraidState _afraid;
	EnemyBehaviourTargetDeadState _targetDead;
	EnemyBehaviourTargetChangedState _targetChanged;
	EnemyBehaviourSpawningState _spawning;
	EnemyBehaviourAttackState _attack;
	EnemyBehaviourTakeHitState _takeHit;
	EnemyBehaviourBackToSpawnPointState _backToSpawnPoint;
	EnemyBehaviourLookAroundState _lookAround;
	EnemyBehaviourReadyToAttackState _readyToAttack;
	EnemyBehaviourSearchingForTargetState _searchingForTarget;
	EnemyBehaviourTargetFoundState _targetFound;
	EnemyBehaviourTargetLostState _targetLost;
	EnemyBehaviourWaitState _wait;
	// Conditions of other states ask it too, because he must neither attack nor wait before a
	// dodge is over.
	EnemyBehaviourEvasionState _evasion;
};

} // namespace rooftop
