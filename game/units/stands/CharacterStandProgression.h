/*
 * Declares a stand with a camera of its own, on which one hero at a time is shown. `Construct` has
 * to run before `SetCharacter`, which dereferences the animator factory without a check.
 */
#pragma once

#include "engine/scene/Component.h"
#include "game/units/ICharacterStandProgression.h"
#include "game/units/stands/StandModel.h"
#include "metagame/config/progress/CharacterStandVisualConfig.h"

namespace rooftop {

class Camera;
class Renderer;

// Shows each hero from the side that suits him.
class CharacterStandProgression final : public Component, public ICharacterStandProgression
{
public:
	Ref<Camera> StandCamera;
	Ref<SceneObject> CameraRotationRoot;
	Ref<SceneObject> CharacterRoot;
	Ref<Renderer> CircleRenderer; // the floor
	// Needs an entry for each hero to be shown, since `SetCharacter` throws for a preset that has
	// none.
	List<CharacterStandVisualConfig> CharacterStandVisualConfigs = Empty;

	void Construct(IUnitAnimatorFactory& animators) { _animators = &animators; }

	void SetActive(bool state) override;
	void SetCharacterVisibility(bool state) override;
	// A null preset is allowed and keeps the present model; with a preset, `skin` must not be
	// null.
	void SetCharacter(std::shared_ptr<const UnitPreset> unitPreset, std::shared_ptr<const Skin> skin,
		const CharacterSkinId& skinId) override;
	void SetCircleMaterial(std::shared_ptr<const Material> material) override;

	DESCRIBED(CharacterStandProgression)

private:
	const CharacterStandVisualConfig& GetVisualConfig(const UnitPreset& preset) const;

	IUnitAnimatorFactory* _animators = nullptr;
	StandModel _model;
};

} // namespace rooftop
