#pragma once

#include "engine/scene/Component.h"
#include "studio/lighting/Palette.h"

namespace rooftop {

// Knows which things of a scene show which part of a palette. Each scene derives its own.
class VisualProvider : public Component
{
public:
	std::shared_ptr<const Palette> PaletteForSave;

	// Begins a new blend, from the palette so far to this one.
	virtual void Prepare(std::shared_ptr<const Palette> newPalette);

	// Shows how far the blend is, from 0 to 1.
	virtual void SetVisual(float value) = 0;

	// What the scene looks like now becomes the palette for saving.
	virtual void SaveToPalette() = 0;

	DESCRIBED(VisualProvider)

protected:
	std::shared_ptr<const Palette> _previousPalette;
	std::shared_ptr<const Palette> _currentPalette;
};

} // namespace rooftop
