#pragma once

#include <string>

namespace rooftop {

// What the phone can do. Sizes are megabytes, the frequency megahertz, the width pixels; the rest are limits of its
// graphics.
struct DeviceTrackingData
{
	int ShaderLevel = 0;
	float VRam = 0;
	int Cpus = 0;
	float CpuFrequency = 0;
	float SystemMemorySize = 0;
	int MaxComputeBufferInputsVertex = 0;
	int MaxComputeBufferInputsFragment = 0;
	int MaxComputeBufferInputsGeometry = 0;
	int MaxComputeBufferInputsCompute = 0;
	int MaxComputeWorkGroupSize = 0;
	int MaxComputeWorkGroupSizeZ = 0;
	int ConstantBufferOffsetAlignment = 0;
	int Width = 0;

	std::string ToString() const;
};

} // namespace rooftop
