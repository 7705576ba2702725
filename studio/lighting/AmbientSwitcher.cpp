/*
 * Writes the blend of the two prepared colors to the current render settings.
 */
#include "studio/lighting/AmbientSwitcher.h"

#include "engine/rendering/RenderSettings.h"

namespace rooftop {

DESCRIBE_DERIVED(AmbientSwitcher, Component)

void AmbientSwitcher::SetVisual(float val)
{
	RenderSettings::Current().AmbientLight = Lerp(_prev, _next, val);
}

} // namespace rooftop
