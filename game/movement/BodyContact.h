#pragma once

#include "base/Ref.h"
#include "engine/flow/Flow.h"

#include <functional>

namespace rooftop {

class Collider;
class IUnit;
class IUnitBody;
class SceneObject;

// Whether the body is inside the zone now. Ask this for units that have just appeared: no trigger has told of them yet.
bool IsTouching(const IUnitBody& body, Collider& zone);

// The player, if the visitor of a trigger is his body. Null for anybody else.
IUnit* FindPlayer(const SceneObject& visitor);

// Whether a player who has just come into a zone stays there: in the middle of a skill he only passes by, unless it ends inside.
Flow<bool> ComesOnFoot(Ref<IUnit> player, std::function<bool(const IUnitBody&)> isInside);

} // namespace rooftop
