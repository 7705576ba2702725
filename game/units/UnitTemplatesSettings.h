#pragma once

#include "base/records/Describe.h"

namespace rooftop {

class SceneObject;

// What units of each team are made from: the parts that they all have. What tells one kind from another is its preset.
struct UnitTemplatesSettings
{
	std::shared_ptr<const SceneObject> EnemyTemplate;
	std::shared_ptr<const SceneObject> PlayerTemplate;
	std::shared_ptr<const SceneObject> NpcTemplate;

	DESCRIBED(UnitTemplatesSettings)
};

} // namespace rooftop
