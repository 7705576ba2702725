/*
 * Gathers the meshes of a unit's skin and appends them, so what the list already holds stays in
 * it.
 */
#include "game/units/SkinMeshes.h"

#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(SkipMeshForCameraEffect, Component)

void GetActiveUnitLOD0MeshRenderers(const IUnit& unit, std::vector<Ref<SkinnedMeshRenderer>>& meshes)
{
	const SceneObject* skin = unit.Skin().Transform();
	// Without a skin, the list stays as it was.
	if (!skin)
		return;
	for (const SceneObject& part : skin->Children())
		if (auto* mesh = part.Find<SkinnedMeshRenderer>(); mesh && part.IsActive() && !part.Find<SkipMeshForCameraEffect>())
			meshes.emplace_back(*mesh);
}

} // namespace rooftop
