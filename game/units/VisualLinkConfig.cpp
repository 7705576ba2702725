/*
 * Names the fields of a visual link for its description.
 */
#include "game/units/VisualLinkConfig.h"

#include "engine/rendering/Material.h"

namespace rooftop {

DESCRIBE(VisualLinkConfig, WidthCurve, Material, LineCount, Amplitude, StartEffectDuration)

} // namespace rooftop
