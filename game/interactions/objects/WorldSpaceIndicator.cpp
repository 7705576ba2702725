/*
 * Turns an icon to the main camera and, for a bubble, shows it only while the player is near. The
 * bubble's own object stays active and does the turning, while `IndicatorTransform` is what gets
 * moved and switched, so the updates go on while nothing is seen.
 */
#include "game/interactions/objects/WorldSpaceIndicator.h"

#include "base/container/Container.h"
#include "engine/cameras/Camera.h"
#include "engine/rendering/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/ICameraManager.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(WorldSpaceIndicator, Component, LockYRotation, Icon)
DESCRIBE_DERIVED(BubbleWorldSpaceIndicator, WorldSpaceIndicator, IndicatorTransform)

void WorldSpaceIndicator::SetIcon(const SpriteAssetId& icon) { Icon->Sprite = icon; }
void WorldSpaceIndicator::SetIconColor(const Color& color) { Icon->Color = color; }
void WorldSpaceIndicator::SetLocalPosition(const Vector3& position) { Object().SetLocalPosition(position); }

void WorldSpaceIndicator::LateUpdate()
{
	const Camera* camera = _cameras->MainCamera();
	if (!camera)
		return;
	Vector3 way = camera->Object().Position() - Object().Position();
	// Drops the height: a way of (3, 4, 0) becomes (3, 0, 0), and the icon doesn't tilt.
	if (LockYRotation)
		way.y = 0;
	Object().SetRotation(Quaternion::Look(way, Object().Parent() ? Object().Parent()->Up() : Vector3::Up));
}

void BubbleWorldSpaceIndicator::SetLocalPosition(const Vector3& position)
{
	// The bubble stays at its parent's origin and only the visible part is moved, so the distance
	// below is measured without the offset.
	Object().SetLocalPosition(Vector3::Zero);
	IndicatorTransform->SetLocalPosition(position);
}

void BubbleWorldSpaceIndicator::LateUpdate()
{
	WorldSpaceIndicator::LateUpdate();
	// Without a player the last state stays. With a distance of 10, a player 9.9 away gives 98.01
	// < 100 and sees it.
	if (const IUnit* player = _players->Player())
		IndicatorTransform->SetActive(
			(player->Body().Position() - Object().Position()).SquaredLength() < _distance * _distance);
}

} // namespace rooftop
