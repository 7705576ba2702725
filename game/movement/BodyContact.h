#pragma once

namespace rooftop {

class Collider;
class IUnit;
class IUnitBody;

// Whether the body is inside the zone now. Ask this for units that have just appeared: no trigger has told of them yet.
bool IsTouching(const IUnitBody& body, Collider& zone);

// The player, if the visitor of a trigger is his body and no skill carries him through it. Null for anybody else.
IUnit* FindPlayerOnFoot(Collider& visitor);

} // namespace rooftop
