/*
 * Reads the memory figures, in bytes, from the current device anew at each call.
 */
#include "studio/phone/AndroidDevice.h"

#include "engine/phone/IDevice.h"

namespace rooftop {

std::int64_t AndroidDevice::GetDeviceAvailableMemory()
{
	return IDevice::Current().Facts().AvailableMemory;
}

std::int64_t AndroidDevice::GetDeviceTotalMemory()
{
	return IDevice::Current().Facts().TotalMemory;
}

} // namespace rooftop
