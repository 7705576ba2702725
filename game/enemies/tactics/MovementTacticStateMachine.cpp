/*
 * Switches an enemy between his movement tactics and passes updates to the current one. The
 * objects stay alive between uses, so the plain pointer to the current tactic remains valid.
 * Without a current tactic, updates do nothing.
 */
#include "game/enemies/tactics/MovementTacticStateMachine.h"

#include "game/enemies/MovementTacticConfigs.h"

namespace rooftop {

AbstractBaseTactic& MovementTacticStateMachine::TacticOf(EnemyMovementTactic kind, const MovementTacticConfigSet& configs)
{
	switch (kind)
	{
		case EnemyMovementTactic::Idle: return MakeOnce(_idle, configs.IdleConfig);
		case EnemyMovementTactic::KeepDistance: return MakeOnce(_keepDistance, configs.KeepDistance);
		case EnemyMovementTactic::RandomMoveAttackRecovery: return MakeOnce(_randomMove, configs.RandomMoveInAttackRecovery);
		case EnemyMovementTactic::RandomMoveAttackReady: return MakeOnce(_randomMove, configs.RandomMoveInAttackReady);
		case EnemyMovementTactic::Retreat: return MakeOnce(_retreat, configs.Retreat);
		case EnemyMovementTactic::LostTarget: return MakeOnce(_lostTarget, configs.LostTarget);
		case EnemyMovementTactic::RunAway: return MakeOnce(_runAway, configs.RunAway);
	}
	// A value outside the enum falls back to idling.
	return MakeOnce(_idle, configs.IdleConfig);
}

void MovementTacticStateMachine::SetState(EnemyMovementTactic kind, const MovementTacticConfigSet& configs)
{
	// Has to come before Enter: if the same tactic is chosen again, it is the same object, and its
	// old turn must end first.
	Stop();
	// The settings count only when a tactic is first made; later calls with other settings get the
	// existing object unchanged.
	_currentTactic = &TacticOf(kind, configs);
	_currentKind = kind;
	_currentTactic->Enter();
}

void MovementTacticStateMachine::Stop()
{
	if (_currentTactic)
		_currentTactic->Exit();
	// Makes a second Stop harmless, as Exit isn't called again.
	_currentTactic = nullptr;
}

std::string_view MovementTacticStateMachine::CurrentTactic() const
{
	return _currentTactic ? NameOf(_currentKind) : std::string_view();
}

void MovementTacticStateMachine::OnUpdate()
{
	if (_currentTactic)
		_currentTactic->OnUpdate();
}

void MovementTacticStateMachine::OnLightUpdate()
{
	if (_currentTactic)
		_currentTactic->OnLightUpdate();
}

} // namespace rooftop
