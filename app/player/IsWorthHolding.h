#pragma once

#include <string_view>

namespace rooftop {

class IUnit;

// Whether the hero has learned something for whoever holds the button of that family, and has the energy for it.
bool IsWorthHolding(const IUnit& hero, std::string_view family);

} // namespace rooftop
