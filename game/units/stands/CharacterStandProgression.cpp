/*
 * Places a hero's model on a stand and frames it with the values configured for that hero.
 * `SetCharacter` does the main work: it turns the camera root back, looks up the view, replaces
 * the model and then applies offset, rotation and field of view.
 */
#include "game/units/stands/CharacterStandProgression.h"

#include "base/Errors.h"
#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/cameras/Camera.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/units/IUnitFactory.h"
#include "game/units/UnitPreset.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(CharacterStandProgression, Component, StandCamera, CameraRotationRoot, CharacterRoot, CircleRenderer,
	CharacterStandVisualConfigs)

void CharacterStandProgression::SetActive(bool state) { StandCamera->Object().SetActive(state); }

void CharacterStandProgression::SetCharacterVisibility(bool state)
{
	// Hides the hero by moving its root 100 units forward, so the objects stay active.
	CharacterRoot->SetLocalPosition(state ? Vector3() : Vector3::Forward * 100);
}

void CharacterStandProgression::SetCharacter(std::shared_ptr<const UnitPreset> unitPreset, std::shared_ptr<const Skin> skin,
	const CharacterSkinId& skinId)
{
	// Comes before the test, so the view is turned back even when there is no preset and the old
	// model stays.
	CameraRotationRoot->SetRotation(Quaternion::Identity);
	if (!unitPreset)
		return;
	// Looked up before the model is replaced: if it throws, the hero on show is still there.
	const CharacterStandVisualConfig& view = GetVisualConfig(*unitPreset);
	_model.Replace(*_animators, *unitPreset, *skin, skinId, *CharacterRoot, 0);
	CameraRotationRoot->SetLocalPosition({});
	// Added to the position the model has now, so it must come after `Replace`.
	_model.Object().SetPosition(_model.Object().Position() + view.PlayerOffset);
	CharacterRoot->SetRotation(view.PlayerRotation);
	StandCamera->FieldOfView = view.CameraFOV;
}

const CharacterStandVisualConfig& CharacterStandProgression::GetVisualConfig(const UnitPreset& preset) const
{
	// If two entries name the same hero, the first one counts.
	const auto found = std::ranges::find_if(CharacterStandVisualConfigs,
		[&](const CharacterStandVisualConfig& view) { return view.CharacterId.View() == preset.Id.View(); });
	if (found == CharacterStandVisualConfigs.end())
		throw InvalidOperationException(Format("Nobody says how {0} stands on {1}.", preset.Id, Object().Name()));
	return *found;
}

void CharacterStandProgression::SetCircleMaterial(std::shared_ptr<const Material> material)
{
	CircleRenderer->Materials = {std::move(material)};
}

} // namespace rooftop
