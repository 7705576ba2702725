/*
 * Describes the world's light, reflections and fog together with its lightmaps and probes, hands
 * out the current context's settings, and checks the size of a probe.
 */
#include "engine/rendering/RenderSettings.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "engine/rendering/Light.h"

namespace rooftop {

DESCRIBE(LightProbe, Coefficients)
DESCRIBE(Lightmap, Color, Direction, ShadowMask)
DESCRIBE(RenderSettings, Skybox, (Sun, Optional), RealtimeShadowColor, AmbientMode, SkyColor, EquatorColor, GroundColor,
	AmbientIntensity, AmbientLight, AmbientProbe, ReflectionMode, CustomReflection, ReflectionResolution,
	ReflectionIntensity, ReflectionBounces, HasFog, FogColor, FogMode, FogStartDistance, FogEndDistance, FogDensity,
	Lightmaps, LightProbes)

void LightProbe::Check() const
{
	// Nine for each of three colours make 27. An empty list passes too, as it stands for darkness.
	if (!Coefficients.IsEmpty() && Coefficients.Count() != 27)
		throw ConfigurationException("A light probe has 27 coefficients.");
}

RenderSettings& RenderSettings::Current() { return Context::Current().Get<RenderSettings>(); }

} // namespace rooftop
