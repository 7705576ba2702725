/*
 * Describes what all renderers share and gives out private copies of materials. A copy replaces
 * the shared material in Materials and is remembered in _own, so asking again returns the same
 * one.
 */
#include "engine/rendering/Renderer.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/assets/LiveAssets.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(Renderer, Component, Materials, LightmapIndex, LightmapScaleOffset)

Material& Renderer::OwnMaterial(int index)
{
	// Only index 0 of an empty list is filled in; a higher index throws below.
	if (index == 0 && Materials.IsEmpty())
		Materials.Add(std::make_shared<const Material>());
	if (index >= Materials.Count() || !Materials[index])
		throw InvalidOperationException(Format("{0} has no material {1}.", Object().Path(), index));
	std::shared_ptr<const Material>& material = Materials[index];
	// Compares pointers, not values: a slot that was given another shared material since then gets
	// a new copy.
	for (const std::shared_ptr<Material>& own : _own)
		if (own == material)
			return *own;
	const auto& own = _own.emplace_back(std::make_shared<Material>(*material));
	material = own;
	return *own;
}

} // namespace rooftop
