/*
 * Declares the stand for a rewarded hero and the factory that makes such stands from templates. A
 * stand needs its `Construct` before `SetCharacter`, which uses the animator factory unchecked.
 */
#pragma once

#include "engine/scene/Component.h"
#include "game/units/IProgressionRewardUnitStand.h"
#include "game/units/stands/StandModel.h"

namespace rooftop {

class Camera;
class IAssetDatabase;
class IGameObjectFactory;

class ProgressionRewardUnitStand final : public Component, public IProgressionRewardUnitStand
{
public:
	Ref<Camera> StandCamera;
	Ref<SceneObject> CameraRoot;
	Ref<SceneObject> CharacterRoot;

	void Construct(IUnitAnimatorFactory& animators) { _animators = &animators; }

	void SetData(const IProgressionUnitStandVisualInfo& visualInfo) override;
	void SetCharacter(std::shared_ptr<const UnitPreset> unitPreset, std::shared_ptr<const Skin> skin,
		const CharacterSkinId& skinId) override;
	// Shares ownership of the texture, which becomes the camera's target until another one is set.
	void SetRenderTexture(std::shared_ptr<RenderTexture> texture) override;
	void SetPositionByOrder(int orderCount) override;
	void Kill() override;

	DESCRIBED(ProgressionRewardUnitStand)

private:
	IUnitAnimatorFactory* _animators = nullptr;
	StandModel _model;
};

// Keeps references to both services, so these have to outlive it.
class ProgressionRewardUnitStandFactory final : public IProgressionRewardUnitStandFactory
{
public:
	ProgressionRewardUnitStandFactory(IGameObjectFactory& objects, const IAssetDatabase& assets)
		: _objects(objects), _assets(assets) {}

	// The stand comes back with camera and rotation set but without a character. Throws if the
	// template holds no stand.
	Ref<IProgressionRewardUnitStand> Spawn(const GameObjectAssetId& templateId,
		const IProgressionUnitStandVisualInfo& visualInfo) override;

private:
	IGameObjectFactory& _objects;
	const IAssetDatabase& _assets;
};

} // namespace rooftop
