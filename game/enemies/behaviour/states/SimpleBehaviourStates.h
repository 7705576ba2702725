/*
 * Declares the enemy's smaller states, from standing by through the fight to death. They share
 * nothing with each other directly: what one leaves for another goes through the state data or the
 * controller. Those without an update of their own use the inherited one and so keep looking for
 * targets. Light updates do nothing, save in the states that keep a tactic going.
 */
#pragma once

#include "base/Ref.h"
#include "game/enemies/behaviour/states/EnemyBehaviourAbstractState.h"

namespace rooftop {

class IActiveSkill;

// --- Until there is a fight

// The enemy stands by and knows of no target.
class EnemyBehaviourSearchingForTargetState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	void Exit() override;
	void OnUpdate() override;
	DESCRIBED(EnemyBehaviourSearchingForTargetState)
};

// The enemy has just found a target.
class EnemyBehaviourTargetFoundState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	DESCRIBED(EnemyBehaviourTargetFoundState)
};

// Walks home without agro, still looking for targets on the way. `IsReachPoint` turns true when he
// arrives or finds no complete path.
class EnemyBehaviourBackToSpawnPointState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	void OnUpdate() override;
	DESCRIBED(EnemyBehaviourBackToSpawnPointState)
};

// --- In a fight

// Keeps away from the target, or picks something up, until he may attack again.
class EnemyBehaviourWaitState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	void OnUpdate() override;
	void OnLightUpdate() override;
	DESCRIBED(EnemyBehaviourWaitState)

private:
	// Also false when there is no skill at all, so it may be asked at any time.
	bool IsInteracting() const;
	bool TryRunInteraction();

	// The interaction last fetched; it may be empty, finished or never started.
	Ref<IActiveSkill> _interactionSkill;
};

// Prowls around the target until it is his turn.
class EnemyBehaviourReadyToAttackState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	void OnUpdate() override;
	void OnLightUpdate() override;
	DESCRIBED(EnemyBehaviourReadyToAttackState)
};

// Dodges.
class EnemyBehaviourEvasionState final : public EnemyBehaviourAbstractState
{
public:
	explicit EnemyBehaviourEvasionState(EnemyController& enemy);
	void Enter() override;
	// Tells whether the dodge still runs. It is false as well if the skill wasn't available on
	// entering and so never began.
	bool IsEvading() const;
	DESCRIBED(EnemyBehaviourEvasionState)

private:
	// Empty if the configuration forbids evasion; each use checks for that.
	Ref<IActiveSkill> _skill;
};

// Answers a hit: the allies learn of his targets, and he gives up his turn.
class EnemyBehaviourTakeHitState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	void OnUpdate() override;
	DESCRIBED(EnemyBehaviourTakeHitState)
};

// Passes the new target on to the allies once, on entering, then clears the flag that reported the
// change.
class EnemyBehaviourTargetChangedState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	void OnUpdate() override;
	DESCRIBED(EnemyBehaviourTargetChangedState)
};

// --- When it is over

// The enemy's target has died.
class EnemyBehaviourTargetDeadState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	DESCRIBED(EnemyBehaviourTargetDeadState)
};

// Keeps the afraid tactic going in both kinds of update; it needs nothing on entering.
class EnemyBehaviourAfraidState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void OnUpdate() override;
	void OnLightUpdate() override;
	DESCRIBED(EnemyBehaviourAfraidState)
};

class EnemyBehaviourDeadState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	// Left empty on purpose: the inherited update would have a dead enemy look for targets.
	void OnUpdate() override {}
	DESCRIBED(EnemyBehaviourDeadState)
};

} // namespace rooftop
