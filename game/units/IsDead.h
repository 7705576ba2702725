#pragma once

namespace rooftop {

class IUnit;

// Somebody who has no health left, and who hasn't got up since, even if he was healed.
bool IsDead(const IUnit& unit);

} // namespace rooftop
