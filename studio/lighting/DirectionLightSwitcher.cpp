#include "studio/lighting/DirectionLightSwitcher.h"

#include "engine/rendering/Light.h"
#include "engine/scene/SceneObject.h"

namespace rooftop {

DESCRIBE_DERIVED(DirectionLightSwitcher, Component, DirLight)

void DirectionLightSwitcher::SetVisual(float val)
{
	DirLight->Object().SetRotation(Quaternion::FromEuler(Lerp(_prev.LightRotation, _next.LightRotation, val)));
	DirLight->Intensity = Lerp(_prev.LightIntencity, _next.LightIntencity, val);
	DirLight->Color = Lerp(_prev.LightColor, _next.LightColor, val);
}

} // namespace rooftop
