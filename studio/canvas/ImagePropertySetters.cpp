/*
 * Passes sizes to image shaders in every update, so that they follow a rectangle whose size
 * changes. One component derives its radii from the time, the other takes its radius from a
 * slider. Both expect an Image on their own object and write to that image's own material.
 */
#include "studio/canvas/ImagePropertySetters.h"

#include "engine/canvas/Image.h"
#include "engine/canvas/Rectangle.h"
#include "engine/canvas/Slider.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Material.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(EllipsePropertySetter, Component, Speed)
DESCRIBE_DERIVED(RectPropertySetterBySlider, Component)

namespace {

const ShaderProperty Width("_Width");
const ShaderProperty Height("_Height");
const ShaderProperty XRadius("_XRadius");
const ShaderProperty YRadius("_YRadius");
const ShaderProperty Radius("_Radius");

} // namespace

void EllipsePropertySetter::Update()
{
	Image& image = *Object().Find<Image>();
	const Vector2 size = image.Area().Size();
	const float time = static_cast<float>(FrameLoop::Current().Time().Time());
	// The radius swings between 0 and half the width, and the other radius takes the rest. At a
	// width of 200 and a sine of 0.6 or -0.6 they are 60 and 40.
	const float radius = std::abs(size.x / 2 * Sin(time * Speed));
	auto& values = image.OwnMaterial().Floats;
	values[Width] = size.x;
	values[Height] = size.y;
	values[XRadius] = radius;
	values[YRadius] = size.x / 2 - radius;
}

void RectPropertySetterBySlider::Update()
{
	Image& image = *Object().Find<Image>();
	const Vector2 size = image.Area().Size();
	auto& values = image.OwnMaterial().Floats;
	values[Width] = size.x;
	values[Height] = size.y;
	// The slider's value is a share of the width: 0.25 of 200 gives 50.
	values[Radius] = Object().FindInChildren<Slider>()->Value() * size.x;
}

} // namespace rooftop
