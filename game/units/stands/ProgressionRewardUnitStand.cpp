/*
 * Shows a rewarded hero on a stand whose camera can draw into a texture. The factory copies a
 * template, finds the stand on it and applies the visual data; the caller then sets character,
 * texture and place, and ends it with `Kill`.
 */
#include "game/units/stands/ProgressionRewardUnitStand.h"

#include "base/Errors.h"
#include "base/container/Container.h"
#include "base/text/Format.h"
#include "engine/cameras/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/core/IAssetDatabase.h"
#include "game/units/IUnitFactory.h"
#include "metagame/info/IProgressionUnitStandInfo.h"
#include "studio/scene/IGameObjectFactory.h"

namespace rooftop {

DESCRIBE_DERIVED(ProgressionRewardUnitStand, Component, StandCamera, CameraRoot, CharacterRoot)

void ProgressionRewardUnitStand::SetData(const IProgressionUnitStandVisualInfo& visualInfo)
{
	// Added to the present position, so a second call would move the camera further. `Spawn` makes
	// this call once for each stand.
	CameraRoot->SetPosition(CameraRoot->Position() + visualInfo.CameraOffset);
	CharacterRoot->SetRotation(visualInfo.PlayerRotation);
	StandCamera->FieldOfView = visualInfo.CameraFOV;
}

void ProgressionRewardUnitStand::SetCharacter(std::shared_ptr<const UnitPreset> unitPreset,
	std::shared_ptr<const Skin> skin, const CharacterSkinId& skinId)
{
	if (!unitPreset)
		return;
	_model.Replace(*_animators, *unitPreset, *skin, skinId, *CharacterRoot, 0);
	_model.HideDanger();
}

void ProgressionRewardUnitStand::SetRenderTexture(std::shared_ptr<RenderTexture> texture)
{
	StandCamera->Target = std::move(texture);
}

void ProgressionRewardUnitStand::SetPositionByOrder(int orderCount)
{
	// Keeps stands apart: order 0 stays where it is, order 3 moves 300 units to the right. This
	// too is added to the present position.
	constexpr float OrderOffset = 100;
	Object().SetPosition(Object().Position() + Vector3::Right * (OrderOffset * static_cast<float>(orderCount)));
}

void ProgressionRewardUnitStand::Kill()
{
	// The texture is shared and can outlive the stand, so it is marked before the object goes.
	if (StandCamera->Target)
		StandCamera->Target->IsReleased = true;
	Object().Destroy();
}

Ref<IProgressionRewardUnitStand> ProgressionRewardUnitStandFactory::Spawn(const GameObjectAssetId& templateId,
	const IProgressionUnitStandVisualInfo& visualInfo)
{
	const std::shared_ptr<const SceneObject> original = _assets.GetGameObject(templateId);
	SceneObject& object = _objects.Instantiate(*original, true);
	auto* stand = object.Find<IProgressionRewardUnitStand>();
	if (!stand)
	{
		// The copy exists by now and would stay in the scene if the error left it behind.
		object.Destroy();
		throw ConfigurationException(Format("{0} is no stand for a reward.", templateId));
	}
	stand->SetData(visualInfo);
	return *stand;
}

} // namespace rooftop
