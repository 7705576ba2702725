#include "game/movement/BodyContact.h"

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
	const Vector3 feet = body.Position();
	Vector3 nearest = feet; // on the line in the middle of the body, as high as the zone
	nearest.y = std::clamp(zone.Object().Position().y, feet.y, feet.y + body.Height());
	return Distance(zone.ClosestPoint(nearest), nearest) <= body.Radius();
}

IUnit* FindPlayerOnFoot(Collider& visitor)
{
	SceneObject& object = visitor.Object();
	auto* unit = object.Find<IUnit>();
	const bool isPlayer = unit && unit->Team() == UnitType::Player;
	return isPlayer && object.Layer() == Layers::Current().Find(LayerName::Player) ? unit : nullptr;
}

} // namespace rooftop
