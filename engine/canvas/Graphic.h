#pragma once

#include "base/maths/Color.h"
#include "engine/rendering/Material.h"
#include "engine/scene/Component.h"

#include <memory>

namespace rooftop {

class Rectangle;

// Something that is seen on the canvas. Nothing is drawn: what would be seen is state that others read.
class Graphic : public Component
{
public:
	rooftop::Color Color = {1, 1, 1, 1};
	bool IsTouchable = true; // touches end at it
	std::shared_ptr<const rooftop::Material> Material;

	void SetAlpha(float alpha) { Color.a = alpha; }

	// Its own copy of the material, whose values may be changed.
	rooftop::Material& OwnMaterial();

	Rectangle& Area() const;

	DESCRIBED(Graphic)

private:
	std::shared_ptr<rooftop::Material> _ownMaterial;
};

} // namespace rooftop
