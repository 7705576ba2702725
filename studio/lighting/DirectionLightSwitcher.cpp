/*
 * Applies the blend of two light presets to one light's rotation, intensity and color.
 */
#include "studio/lighting/DirectionLightSwitcher.h"

#include "engine/rendering/Light.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(DirectionLightSwitcher, Component, DirLight)

void DirectionLightSwitcher::SetVisual(float val)
{
	// The angles are blended as plain numbers before they become a quaternion: halfway from 10 to
	// 50 degrees is 30.
	const Vector3 rotation = Lerp(_prev.LightRotation, _next.LightRotation, val);
	DirLight->Object().SetRotation(Quaternion::FromEuler(rotation));
	DirLight->Intensity = Lerp(_prev.LightIntencity, _next.LightIntencity, val);
	DirLight->Color = Lerp(_prev.LightColor, _next.LightColor, val);
}

} // namespace rooftop
