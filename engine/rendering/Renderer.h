#pragma once

#include "engine/rendering/Material.h"
#include "engine/scene/Component.h"

#include <vector>

namespace rooftop {

// Shows something of its object while it is enabled. Nothing is drawn: what would be seen is state to read.
class Renderer : public Component
{
public:
	// Shared with other renderers. One for each sub-mesh; any more are drawn over the last sub-mesh.
	List<std::shared_ptr<const Material>> Materials = Empty;

	// The lightmap of its scene with the object's baked light, and the part of it that belongs to the object.
	int LightmapIndex = -1;
	Vector4 LightmapScaleOffset = {1, 1, 0, 0};

	// This renderer's own copy of one of its materials, which takes the shared one's place. If it has none, it gets a plain one.
	Material& OwnMaterial(int index = 0);

	DESCRIBED(Renderer)

private:
	std::vector<std::shared_ptr<Material>> _own;
};

} // namespace rooftop
