#pragma once

#include "game/enemies/tactics/MovementTactics.h"

#include <memory>
#include <string_view>

namespace rooftop {

enum class EnemyMovementTactic;
struct MovementTacticConfigSet;

// The tactics of one enemy, each made when it is first needed, and the one that he follows.
class MovementTacticStateMachine
{
public:
	explicit MovementTacticStateMachine(EnemyController& enemy) : _enemy(enemy) {}

	void SetState(EnemyMovementTactic kind, const MovementTacticConfigSet& configs);
	void Stop();

	std::string_view CurrentTactic() const; // empty if there is none
	bool CurrentStateComplete() const { return !_currentTactic || _currentTactic->IsComplete(); }

	void OnUpdate();
	void OnLightUpdate();

private:
	AbstractBaseTactic& TacticOf(EnemyMovementTactic kind, const MovementTacticConfigSet& configs);

	template<class Tactic, class Config>
	Tactic& MakeOnce(std::unique_ptr<Tactic>& tactic, const Config& config)
	{
		if (!tactic)
			tactic = std::make_unique<Tactic>(_enemy, config);
		return *tactic;
	}

	EnemyController& _enemy;
	AbstractBaseTactic* _currentTactic = nullptr;
	EnemyMovementTactic _currentKind = {};

	std::unique_ptr<IdleTactic> _idle;
	std::unique_ptr<KeepDistanceTactic> _keepDistance;
	std::unique_ptr<RandomMoveTactic> _randomMove; // serves two tactics, with the settings of the one that came first
	std::unique_ptr<RetreatMovementTactic> _retreat;
	std::unique_ptr<LostTargetMovementTactic> _lostTarget;
	std::unique_ptr<RunAwayMovementTactic> _runAway;
};

} // namespace rooftop
