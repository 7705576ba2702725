#pragma once

#include "game/enemies/behaviour/states/EnemyBehaviourAbstractState.h"
#include "game/units/UnitChanges.h"

namespace rooftop {

// Comes into the world, and walks to his place if he was born elsewhere. Others pass through him meanwhile.
class EnemyBehaviourSpawningState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	void Exit() override;
	void OnUpdate() override;
	DESCRIBED(EnemyBehaviourSpawningState)

private:
	UnitChanges _changes;
	double _spawnAnimationFinishTime = 0;
	bool _isWalking = false;
};

} // namespace rooftop
