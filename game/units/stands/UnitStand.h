#pragma once

#include "engine/scene/Component.h"
#include "game/units/IUnitStand.h"
#include "game/units/stands/StandModel.h"
#include "studio/routines/CoroutineContainer.h"

#include <vector>

namespace rooftop {

class Camera;
struct Material;
struct Mesh;

// The stand of the heroes' screen and of new levels. A hero whom the player lacks is dark as far as his parts are missing.
class UnitStand final : public Component, public IUnitStand
{
public:
	Ref<Camera> StandCamera;
	Ref<SceneObject> CameraRotationRoot; // the camera goes around it
	Ref<SceneObject> CharacterRoot;
	Ref<SceneObject> Halo;
	int WeaponStyle = 0;
	List<Ref<SceneObject>> ElementsToDeactivate = Empty; // while a new level shows
	Ref<SceneObject> ProgressionCanvas;                  // shown only for a new level
	std::shared_ptr<const Material> Blackout;

	void Construct(IUnitAnimatorFactory& animators);

	void SetActive(bool state) override;
	void SetCharacterVisibility(bool state) override;
	void SetCharacter(std::shared_ptr<const UnitPreset> unitPreset, std::shared_ptr<const Skin> skin,
		const CharacterSkinId& skinId) override;
	void RotateCharacter(float angle) override;
	void ResetRotation() override;
	void SetHaloVisibility(bool state) override;
	void SetCharacterScale(const Vector3& scale) override;
	void SetCharacterPosition(const Vector3& position) override;
	void SetProgressionPreset(bool value) override;
	void SetBlackoutPercent(float percent) override;
	void SetNextPercent(float nextPercentValue) override;

	DESCRIBED(UnitStand)

private:
	void ResetBlackout(const UnitPreset& preset);
	void Cover(const UnitSkin& worn);
	void RestoreMeshes();
	Flow<> Reveal(float percent);

	IUnitAnimatorFactory* _animators = nullptr;
	StandModel _model;
	std::shared_ptr<Material> _blackout;                    // the stand's own
	std::vector<std::shared_ptr<const Mesh>> _coveredMeshes; // these have one more part while they are covered
	CoroutineContainer _revealing;
};

} // namespace rooftop
