#pragma once

#include "engine/animation/ClipListener.h"
#include "engine/canvas/Graphic.h"

#include <vector>

namespace rooftop {

// Takes the colour out of a part of a window, such as a hero whom the player lacks, and gives it back.
class GrayscaleController : public Component, public ClipListener
{
public:
	List<Ref<Graphic>> GraphicElements;
	List<std::shared_ptr<const Material>> Materials; // those that know "_Grayscale"
	Color GrayscaleColor = {1, 1, 1, 1};             // what black turns into

	void Initialize(); // remembers the colours as they are; the first change does it too
	void EnableGrayscale();
	void DisableGrayscale();

	CALLED_BY_CONTENT(EnableGrayscale, DisableGrayscale)
	DESCRIBED(GrayscaleController)

private:
	void SetMaterials(float grayscale);

	std::vector<Color> _defaultColors;
	bool _isInitialized = false;
};

} // namespace rooftop
