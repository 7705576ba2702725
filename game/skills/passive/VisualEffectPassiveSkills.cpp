/*
 * Shows an extra material on a unit's body in two ways. One hands the main camera a list that
 * draws the active meshes again; the other appends a material to the renderers of the selected
 * skin. Both remember what they touched, so the end undoes it there even if the camera or the skin
 * has changed meanwhile, and a second start in a row does nothing.
 */
#include "game/skills/passive/VisualEffectPassiveSkills.h"

#include "engine/cameras/Camera.h"
#include "engine/rendering/MeshRenderer.h"
#include "game/camera/ICameraManager.h"
#include "game/units/IUnit.h"
#include "game/units/SkinMeshes.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

void CameraEffectAbstractPassiveSkill::ActivateEffect()
{
	if (_drawn)
		return;
	std::vector<Ref<SkinnedMeshRenderer>> meshes;
	GetActiveUnitLOD0MeshRenderers(Unit(), meshes);
	auto drawn = std::make_shared<DrawList>();
	// Each submesh needs an entry of its own: a mesh with 3 submeshes is listed as 0, 1 and 2, a
	// renderer without a mesh not at all.
	for (const Ref<SkinnedMeshRenderer>& mesh : meshes)
		for (int i = 0; mesh->Mesh && i < mesh->Mesh->SubMeshes.Count(); ++i)
			drawn->push_back({mesh, i, Material()});
	_drawn = std::move(drawn);
	_camera = _cameras.MainCamera();
	_event = CameraEvent();
	if (_camera)
		_camera->AddDrawList(_event, _drawn);
}

void CameraEffectAbstractPassiveSkill::DisableEffect()
{
	if (_drawn && _camera)
		_camera->RemoveDrawList(_event, _drawn);
	_drawn = nullptr;
}

void AddMaterialAbstractPassiveSkill::ActivateEffect()
{
	if (_currentMaterial)
		return;
	_currentMaterial = Material();
	const auto meshes = Unit().Skin().SelectedSkinMeshes();
	_covered.assign(meshes.begin(), meshes.end());
	for (const Ref<SkinnedMeshRenderer>& mesh : _covered)
		if (mesh)
			mesh->Materials.Add(_currentMaterial);
}

// The renderer's last material moves to the place of the removed one.
void AddMaterialAbstractPassiveSkill::DisableEffect()
{
	for (const Ref<SkinnedMeshRenderer>& mesh : std::exchange(_covered, {}))
	{
		if (!mesh)
			continue;
		auto& materials = mesh->Materials;
		if (const auto found = std::ranges::find(materials, _currentMaterial); found != materials.end())
		{
			std::swap(*found, materials[materials.Count() - 1]);
			materials.TakeAt(materials.Count() - 1);
		}
	}
	_currentMaterial = nullptr;
}

} // namespace rooftop
