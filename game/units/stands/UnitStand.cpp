/*
 * Shows one hero before the stand's camera and darkens him with a material drawn over his meshes.
 * Construct must come first, since it supplies the animators and the stand's own copy of that
 * material. SetCharacter then swaps the model, resets the material and covers the meshes; after
 * that SetBlackoutPercent changes the darkness at once and SetNextPercent over time. Parts added
 * to shared meshes are remembered, and are taken off before the next hero comes or when the stand
 * is switched off.
 */
#include "game/units/stands/UnitStand.h"

#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "engine/assets/LiveAssets.h"
#include "engine/cameras/Camera.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/MeshRenderer.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnitFactory.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(UnitStand, Component, StandCamera, CameraRotationRoot, CharacterRoot, Halo, WeaponStyle,
	ElementsToDeactivate, ProgressionCanvas, Blackout)
RULE(UnitStand, Blackout, Needed())

namespace {

constexpr float AnimationDuration = 1; // seconds; so long the hero waits before he is revealed, and so long it takes

const ShaderProperty Percent("_Percent"), Height("_Height"), BottomOffsetY("_BottomOffsetY"), IsInverted("_IsInverted"),
	Direction("_Direction");

} // namespace

void UnitStand::Construct(IUnitAnimatorFactory& animators)
{
	// Blackout is copied because the stand writes percent, height and direction into its material,
	// and the authored one mustn't change with them.
	_animators = &animators;
	_blackout = std::make_shared<Material>(*Blackout);
}

void UnitStand::SetActive(bool state)
{
	StandCamera->Object().SetActive(state);
	if (!state)
		RestoreMeshes();
}

void UnitStand::SetCharacterVisibility(bool state)
{
	// He is moved, not deactivated. Showing him puts him at the local origin, so a position set by
	// SetCharacterPosition before is lost.
	SetCharacterPosition(state ? Vector3() : Vector3::Forward * 100); // where the camera doesn't see him
	SetHaloVisibility(state);
}

void UnitStand::SetCharacter(std::shared_ptr<const UnitPreset> unitPreset, std::shared_ptr<const Skin> skin,
	const CharacterSkinId& skinId)
{
	ResetRotation();
	// Without a preset the old hero stays as he is; only the rotation has been reset.
	if (!unitPreset)
		return;
	// This must come before Cover: the next hero may wear the same meshes, and Cover has to find
	// them with their own parts only.
	RestoreMeshes();
	const UnitSkin& worn = _model.Replace(*_animators, *unitPreset, *skin, skinId, *CharacterRoot, WeaponStyle);
	_model.HideDanger();
	// A reveal still running for the last hero would overwrite the percent that ResetBlackout
	// sets.
	_revealing.Stop();
	ResetBlackout(*unitPreset);
	Cover(worn);
}

void UnitStand::RotateCharacter(float angle)
{
	CameraRotationRoot->SetLocalRotation(CameraRotationRoot->LocalRotation() * Quaternion::FromEuler({0, angle, 0}));
}

void UnitStand::ResetRotation() { CameraRotationRoot->SetRotation(Quaternion::Identity); }
void UnitStand::SetHaloVisibility(bool state) { Halo->SetActive(state); }
void UnitStand::SetCharacterScale(const Vector3& scale) { CharacterRoot->SetLocalScale(scale); }
void UnitStand::SetCharacterPosition(const Vector3& position) { CharacterRoot->SetLocalPosition(position); }

void UnitStand::SetProgressionPreset(bool value)
{
	ProgressionCanvas->SetActive(value);
	for (const Ref<SceneObject>& element : ElementsToDeactivate)
		element->SetActive(!value);
	SetHaloVisibility(!value);
}

// Callers count from 0 to 100 and the shader from 0 to 1, so 40 is stored as 0.4.
void UnitStand::SetBlackoutPercent(float percent) { _blackout->Floats[Percent] = percent / 100; }
void UnitStand::SetNextPercent(float nextPercentValue) { _revealing.Start(Reveal(nextPercentValue / 100)); }

Flow<> UnitStand::Reveal(float percent)
{
	// Unscaled time keeps the reveal going while the game is paused.
	const Clock& clock = FrameLoop::Current().Time();
	for (float time = 0; time < AnimationDuration; time += clock.UnscaledDeltaTime())
		co_await NextFrame();
	// Read only after the wait, so a SetBlackoutPercent during the wait still counts as the start.
	const float start = _blackout->Floats[Percent];
	for (float time = 0; time < AnimationDuration; co_await NextFrame())
	{
		time += clock.UnscaledDeltaTime();
		// The time serves as the share of the way only because AnimationDuration is 1. From 1 to
		// 0.4, half a second gives 1 + 0.5 * (0.4 - 1) = 0.7.
		_blackout->Floats[Percent] = start + time * (percent - start);
	}
}

void UnitStand::ResetBlackout(const UnitPreset& preset)
{
	// The same as SetBlackoutPercent(100).
	_blackout->Floats[Percent] = 1;
	_blackout->Floats[Height] = preset.Height;
	_blackout->Floats[BottomOffsetY] = preset.BottomOffsetY;
	_blackout->Floats[IsInverted] = preset.IsInverted;
	const Vector3& way = preset.BlackoutDirection;
	_blackout->Vectors[Direction] = {way.x, way.y, way.z, 0};
}

// The dark material is drawn over the last part of a mesh. If a mesh has several parts, it gets one more, which holds them
// all.
void UnitStand::Cover(const UnitSkin& worn)
{
	for (const Ref<SkinnedMeshRenderer>& renderer : worn.SelectedSkinMeshes())
	{
		if (renderer->Mesh && renderer->Mesh->SubMeshes.Count() > 1)
		{
			List<SubMesh>& parts = Live(renderer->Mesh).SubMeshes;
			const SubMesh last = parts[parts.Count() - 1];
			// If the last part starts at index 300 and has 120, the new one runs from 0 over 420.
			// Should two renderers share the mesh, the second adds the same range again, and the
			// mesh is listed twice, so both parts are taken off later.
			parts.Add({0, last.IndexStart + last.IndexCount});
			_coveredMeshes.push_back(renderer->Mesh);
		}
		renderer->Materials.Add(_blackout);
	}
}

// The added parts must go again, since everybody who wears this skin shares its meshes.
void UnitStand::RestoreMeshes()
{
	// The exchange empties the list first, so a second call, as when the stand is hidden and then
	// gets a new hero, takes nothing more away.
	for (const std::shared_ptr<const Mesh>& mesh : std::exchange(_coveredMeshes, {}))
	{
		List<SubMesh>& parts = Live(mesh).SubMeshes;
		parts.TakeAt(parts.Count() - 1);
	}
}

} // namespace rooftop
