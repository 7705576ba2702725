/*
 * Moves the palettes along by one at each Prepare.
 */
#include "studio/lighting/VisualProvider.h"

namespace rooftop {

DESCRIBE_INTERFACE(VisualProvider)

void VisualProvider::Prepare(std::shared_ptr<const Palette> newPalette)
{
	// The first palette serves as both ends of its blend, as there is none before it.
	_previousPalette = _currentPalette ? _currentPalette : newPalette;
	_currentPalette = std::move(newPalette);
}

} // namespace rooftop
