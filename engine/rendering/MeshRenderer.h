#pragma once

#include "engine/rendering/Mesh.h"
#include "engine/rendering/Renderer.h"

namespace rooftop {

class MeshRenderer : public Renderer
{
public:
	std::shared_ptr<const rooftop::Mesh> Mesh;

	DESCRIBED(MeshRenderer)
};

// Its mesh follows the bones of its object.
class SkinnedMeshRenderer : public MeshRenderer
{
public:
	DESCRIBED(SkinnedMeshRenderer)
};

} // namespace rooftop
