/*
 * Makes the grid's cell size readable from data and throws if it isn't positive.
 */
#include "game/city/SceneGridConfig.h"

namespace rooftop {

DESCRIBE(SceneGridConfig, CellSize)

void SceneGridConfig::Check() const
{
	// Written as a negation so that NaN, which fails the comparison, is refused too.
	if (!(CellSize > 0))
		throw FormatException("The cells of the scene grid need a size.");
}

} // namespace rooftop
