/*
 * Hands its Url to the current device to open.
 */
#include "studio/scene/Link.h"

#include "engine/phone/IDevice.h"

namespace rooftop {

DESCRIBE_DERIVED(Link, Component, Url)

void Link::OpenUrl() { IDevice::Current().Open(Url); }

} // namespace rooftop
