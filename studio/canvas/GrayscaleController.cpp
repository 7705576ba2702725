/*
 * Swaps the colours of graphics for grey ones and sets the grayscale value of materials along with
 * them. The first change remembers the original colours, and DisableGrayscale restores them from
 * there.
 */
#include "studio/canvas/GrayscaleController.h"

#include "engine/assets/LiveAssets.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(GrayscaleController, Component, GraphicElements, Materials, GrayscaleColor)

namespace {

const ShaderProperty Grayscale("_Grayscale");

} // namespace

void GrayscaleController::Initialize()
{
	// Colours are matched to elements by index, so the list must keep its order and length
	// afterwards. Calling this while the elements are grey would remember the grey.
	_defaultColors.clear();
	for (const Ref<Graphic>& element : GraphicElements)
		_defaultColors.push_back(element->Color);
	_isInitialized = true;
}

void GrayscaleController::EnableGrayscale()
{
	if (!_isInitialized)
		Initialize();
	for (int i = 0; i < GraphicElements.Count(); ++i)
	{
		const Color& color = _defaultColors[i];
		float gray = (color.r + color.g + color.b) / 3;
		// The darker the colour, the more of GrayscaleColor it takes. With the default white, a
		// mean of 0.5 becomes 0.75, while 0 and 1 both become white.
		GraphicElements[i]->Color = Lerp(GrayscaleColor, {gray, gray, gray, 1}, std::clamp(gray, 0.0f, 1.0f));
	}
	SetMaterials(1);
}

void GrayscaleController::DisableGrayscale()
{
	if (!_isInitialized)
		Initialize();
	for (int i = 0; i < GraphicElements.Count(); ++i)
		GraphicElements[i]->Color = _defaultColors[i];
	SetMaterials(0);
}

void GrayscaleController::SetMaterials(float grayscale)
{
	// Materials without this property are skipped.
	for (const auto& material : Materials)
		if (float* value = Live(material).Floats.Find(Grayscale))
			*value = grayscale;
}

} // namespace rooftop
