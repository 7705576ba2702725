#pragma once

#include "base/maths/Vector3.h"
#include "game/enemies/behaviour/states/EnemyBehaviourAbstractState.h"

namespace rooftop {

// Runs to about where he saw his target last.
class EnemyBehaviourTargetLostState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void Enter() override;
	void Exit() override;
	void OnUpdate() override;
	void OnLightUpdate() override;
	DESCRIBED(EnemyBehaviourTargetLostState)

private:
	bool ShouldStop() const;

	Vector3 _place;
	double _timeoutTime = 0;
	bool _isStopping = false;
};

} // namespace rooftop
