#pragma once

#include "base/maths/Vector3.h"
#include "game/enemies/behaviour/states/EnemyBehaviourAbstractState.h"

#include <optional>

namespace rooftop {

// The enemy wanders about and looks for a target that he has lost.
class EnemyBehaviourLookAroundState final : public EnemyBehaviourAbstractState
{
public:
	using EnemyBehaviourAbstractState::EnemyBehaviourAbstractState;
	void OnUpdate() override;
	DESCRIBED(EnemyBehaviourLookAroundState)

private:
	std::optional<Vector3> FindPlace() const;

	std::optional<Vector3> _place;
	double _nextPlaceTime = 0;
};

} // namespace rooftop
