#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/LayerMask.h"

namespace rooftop {

struct CarConfiguration;

// Leads the ways of enemies around a car while one of them is near. It stands beside the obstacle that they avoid.
class EnemyDetector : public Component
{
public:
	void Initialize(const CarConfiguration& configuration);
	void OnUpdate();

	DESCRIBED(EnemyDetector)

private:
	bool IsEnemyNear() const;

	float _radius = 0;
	LayerMask _enemies;
	double _nextLook = 0;
};

} // namespace rooftop
