#pragma once

namespace rooftop {

class Collider;
class IUnit;
class IUnitBody;

// Whether somebody stands in it now. For those who have just appeared, of whom no trigger has told yet.
bool IsTouching(const IUnitBody& body, Collider& zone);

// The player, if that is who has come into a trigger and no skill carries him through; null for anybody else.
IUnit* FindPlayerOnFoot(Collider& visitor);

} // namespace rooftop
