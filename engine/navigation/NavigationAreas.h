#pragma once

#include "engine/scene/NameList.h"

#include <cstdint>

namespace rooftop {

// What kind of ground something is, as a number from 0 to 15. `NavigationAreas` knows the names.
enum class NavigationArea : std::uint8_t
{
	Nothing = 0, // nobody can stand there
};

inline constexpr int NavigationAreaCount = 16; // at most

using AreaMask = MaskOf<NavigationArea>;

template<> struct ValueDescription<AreaMask> { static const Description Info; };

// The names of the areas, as the engine's settings list them.
class NavigationAreas : public NameList<NavigationArea>
{
public:
	static NavigationAreas& Current();

	NavigationAreas() : NameList("navigation area", {"Nothing", "Walkable"}) {}

	void SetNames(List<std::string> names) { _names = std::move(names); }
};

} // namespace rooftop
