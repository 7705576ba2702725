#pragma once

#include "engine/scene/Component.h"

#include <vector>

namespace rooftop {

class IUnit;
class SkinnedMeshRenderer;

// On meshes of a skin that no camera effect covers.
class SkipMeshForCameraEffect final : public Component
{
public:
	DESCRIBED(SkipMeshForCameraEffect)
};

// Adds what is to be seen of a unit right now, as camera effects draw it.
void GetActiveUnitLOD0MeshRenderers(const IUnit& unit, std::vector<Ref<SkinnedMeshRenderer>>& meshes);

} // namespace rooftop
