/*
 * Scales a column of light by the player's distance. Until `SetInfo` has given the limits, or
 * while there is no player, `Update` leaves the column alone. The config is kept by pointer, so it
 * must outlive its use here.
 */
#include "game/camera/beacons/Beacon.h"

#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/BeaconConfiguration.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(Beacon, Component, BeaconTransform, Renderers)
RULE(Beacon, BeaconTransform, Needed())

void Beacon::SetInfo(const BeaconConfig& info, const Color& color)
{
	static const ShaderProperty tint("_Color");
	_info = &info;
	for (const Ref<Renderer>& renderer : Renderers)
		renderer->OwnMaterial().Colors[tint] = color;
}

void Beacon::Update()
{
	const IUnit* player = _players->Player();
	if (!player || !_info)
		return;
	const Vector3 way = player->Body().Position() - Object().Position();
	const float height = HeightAt(Dot(way, way));
	// The state is switched only when it changes, not at every update.
	if (const bool isSeen = height > 0.01f; isSeen != BeaconTransform->IsActive())
		BeaconTransform->SetActive(isSeen);
	BeaconTransform->SetLocalScale({1, height, 1});
}

float Beacon::HeightAt(float squaredDistance) const
{
	const float range = _info->MaxDistance - _info->MinDistance;
	// Works on squares, which spares a root. With distances from 10 to 50, a player 30 away gives
	// (900 - 100) / 1600 = 0.5; closer than 10 the share is below 0.
	const float share = (squaredDistance - _info->MinDistance * _info->MinDistance) / (range * range);
	// The curve's part comes on top of `MinHeight` and can't lower it: 1 and 20 with a curve value
	// of 0.5 give 11.
	return _info->MinHeight + std::max(_info->AltitudeCurve.Evaluate(share) * _info->MaxHeight, 0.0f);
}

} // namespace rooftop
