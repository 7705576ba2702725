/*
 * On start, looks for the device's graphics type in the supported list and switches the object off
 * if it is missing. A listed type leaves the object as it is, and an empty list switches it off on
 * every device.
 */
#include "studio/scene/GraphicDeviceTypeDependantObject.h"

#include "engine/phone/IDevice.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(GraphicDeviceTypeDependantObject, Component, SupportedDeviceTypes)

void GraphicDeviceTypeDependantObject::WhenStarted()
{
	const GraphicsDeviceType used = IDevice::Current().Facts().GraphicsDeviceType;
	if (std::ranges::find(SupportedDeviceTypes, used) == SupportedDeviceTypes.end())
		Object().SetActive(false);
}

} // namespace rooftop
