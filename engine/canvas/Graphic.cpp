/*
 * Gives a graphic a material of its own on demand, and finds its rectangle.
 */
#include "engine/canvas/Graphic.h"

#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(Graphic, Component, Color, IsTouchable, Material)

rooftop::Material& Graphic::OwnMaterial()
{
	// Copies again if another Material was set since the last call, so that changes don't reach a
	// shared one.
	if (!_ownMaterial || Material != _ownMaterial)
		Material = _ownMaterial = Material ? std::make_shared<rooftop::Material>(*Material)
			: std::make_shared<rooftop::Material>();
	return *_ownMaterial;
}

Rectangle& Graphic::Area() const
{
	if (Rectangle* area = Object().Find<Rectangle>())
		return *area;
	throw InvalidOperationException(Object().Path() + " has no Rectangle.");
}

} // namespace rooftop
