#pragma once

namespace rooftop {

class IUnit;

// Whether he has no health left, or hasn't got up since he had none: whoever is healed on the ground still counts as dead.
bool IsDead(const IUnit& unit);

} // namespace rooftop
