/*
 * Tells whether a body touches a zone, whether a visitor is the player, and whether a player
 * inside a zone gets on foot.
 */
#include "game/movement/BodyContact.h"

#include "engine/flow/Waits.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"
#include "game/units/UnitLayers.h"

#include <algorithm>

namespace rooftop {

bool IsTouching(const IUnitBody& body, Collider& zone)
{
	// The zone's height is clamped to the body: with feet at 0 and a height of 2, a zone at 5 is
	// measured from 2.
	const Vector3 feet = body.Position();
	Vector3 nearest = feet; // on the line in the middle of the body, as high as the zone
	nearest.y = std::clamp(zone.Object().Position().y, feet.y, feet.y + body.Height());
	return Distance(zone.ClosestPoint(nearest), nearest) <= body.Radius();
}

IUnit* FindPlayer(const SceneObject& visitor)
{
	auto* unit = visitor.Find<IUnit>();
	return unit && unit->Team() == UnitType::Player ? unit : nullptr;
}

Flow<bool> ComesOnFoot(Ref<IUnit> player, std::function<bool(const IUnitBody&)> isInside)
{
	const Layer onFoot = Layers::Current().Find(LayerName::Player);
	// A player already on foot passes without `isInside` being asked.
	while (player && player->Body().Transform().Layer() != onFoot)
	{
		co_await NextFrame();
		// The player may vanish during the wait, so the reference is tested anew after each frame.
		if (!player || !isInside(player->Body()))
			co_return false;
	}
	co_return static_cast<bool>(player);
}

} // namespace rooftop
