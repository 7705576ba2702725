/*
 * Writes a one-line summary of the device; the compute and constant buffer limits are left out.
 */
#include "game/analytics/DeviceTrackingData.h"

#include "base/text/Format.h"

namespace rooftop {

std::string DeviceTrackingData::ToString() const
{
	return Format("ShaderLevel = {0} VRam = {1} Cpus = {2} CpuFrequency = {3} SystemMemorySize = {4} Width = {5}",
		ShaderLevel, VRam, Cpus, CpuFrequency, SystemMemorySize, Width);
}

} // namespace rooftop
