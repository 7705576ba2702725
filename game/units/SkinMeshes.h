#pragma once

#include "engine/scene/Component.h"

#include <vector>

namespace rooftop {

class IUnit;
class SkinnedMeshRenderer;

// Marks meshes of a skin that camera effects leave out.
class SkipMeshForCameraEffect final : public Component
{
public:
	DESCRIBED(SkipMeshForCameraEffect)
};

// Adds the meshes of the unit that can be seen right now, for camera effects to draw.
void GetActiveUnitLOD0MeshRenderers(const IUnit& unit, std::vector<Ref<SkinnedMeshRenderer>>& meshes);

} // namespace rooftop
