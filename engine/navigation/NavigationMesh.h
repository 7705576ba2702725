#pragma once

#include "base/records/Describe.h"

#include <vector>

namespace rooftop {

// A square of ground as the library keeps it. Documents hold it as one text with its hash behind it, so that
// damage is noticed.
struct NavigationTile
{
	static constexpr float Size = 40; // metres along each side
	static constexpr int MostPolygons = 1024;

	std::vector<unsigned char> Bytes;

	bool operator==(const NavigationTile&) const = default;
};

template<> struct ValueDescription<NavigationTile> { static const Description Info; };

// Where people can walk in a scene. `./bake` makes it.
struct NavigationMesh
{
	List<NavigationTile> Tiles;

	void Check();

	DESCRIBED(NavigationMesh)
};

} // namespace rooftop
