/*
 * Describes the highlight's switch and the settings of its outline, inner glow, overlay and
 * see-through silhouette, which are plain values.
 */
#include "engine/rendering/OutlineHighlight.h"

namespace rooftop {

DESCRIBE_DERIVED(OutlineHighlight, Component, IsHighlighted, Outline, OutlineWidth, OutlineColor,
	OutlineDownsampling, OutlineQuality, OutlineVisibility, InnerGlow, InnerGlowWidth, InnerGlowColor, Overlay,
	OverlayBlending, OverlayColor, SeeThrough, SeeThroughColor, SeeThroughBorderWidth, SeeThroughIntensity,
	SeeThroughNoise)

} // namespace rooftop
