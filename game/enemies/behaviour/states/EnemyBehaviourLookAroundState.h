#pragma once

#include "base/maths/Vector3.h"
#include "game/enemies/behaviour/states/EnemyBehaviourAbstractState.h"

#include <optional>

namespace rooftop {

// "Where is he?" Wanders about.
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
