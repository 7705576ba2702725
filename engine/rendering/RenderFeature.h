#pragma once

#include "base/records/Describe.h"

#include <vector>

namespace rooftop {

class Camera;
class MeshRenderer;
struct Material;

// When in a camera's picture something is drawn.
enum class DrawEvent
{
	BeforeOpaques,
	AfterOpaques,
	AfterTransparents,
	Count,
};

// A part of a mesh, drawn once more with another material.
struct DrawCommand
{
	Ref<MeshRenderer> Renderer;
	int SubMesh = 0;
	std::shared_ptr<const rooftop::Material> Material;
};

using DrawList = std::vector<DrawCommand>;

// Adds its commands to every picture that it was enqueued for.
class RenderPass
{
public:
	virtual ~RenderPass() = default;
	virtual void Execute(DrawList& picture) = 0;

	DrawEvent Event = DrawEvent::AfterOpaques;
};

// A full-screen effect or whatever else the renderer does besides drawing the scene, switched by its name.
class RenderFeature : public Polymorphic
{
public:
	std::string Name;
	bool IsActive = true;

	// Called once, before the first picture.
	virtual void Create() {}

	// Called for each picture while the feature is active.
	virtual void AddRenderPasses(const Camera& camera, std::vector<RenderPass*>& passes);

	DESCRIBED(RenderFeature)
};

// All features of the game's renderer, as the engine's settings name them. They are switched in `Live(data)`.
struct RendererData
{
	List<Owned<RenderFeature>> Features = Empty;

	DESCRIBED(RendererData)
};

ENUM(DrawEvent, BeforeOpaques, AfterOpaques, AfterTransparents)

} // namespace rooftop
