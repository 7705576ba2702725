#pragma once

#include "base/text/SystemLanguage.h"
#include "engine/phone/GraphicsDeviceType.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

enum class Platform
{
	Android,
	Ios,
	Desktop,
};

// What the phone tells of itself and of the game that is installed on it. The defaults are those of a middling phone.
struct DeviceFacts
{
	rooftop::Platform Platform = Platform::Android;
	std::vector<std::string> SystemFeatures;       // names that the operating system gives to what it offers
	std::string CountryCode = "US";                // of its locale; may be empty
	std::string LanguageCode = "en";
	rooftop::SystemLanguage SystemLanguage = SystemLanguage::English; // may be one that the enumeration doesn't name
	std::string ProductName = "Rooftop";
	std::string Version = "3.44.0";
	bool IsDevelopmentBuild = true;                // and not one that players get

	bool IsOnline = true;

	// Bytes; -1 where the phone doesn't tell.
	std::int64_t TotalMemory = std::int64_t(4096) << 20;
	std::int64_t AvailableMemory = std::int64_t(2048) << 20;

	int ProcessorCount = 8;
	float ProcessorFrequency = 2000;               // MHz, 0 where the phone doesn't tell
	rooftop::GraphicsDeviceType GraphicsDeviceType = GraphicsDeviceType::Vulkan;
	float GraphicsMemory = 2048;                   // MB
	int ShaderLevel = 50;
	int MaxComputeBufferInputsVertex = 4;
	int MaxComputeBufferInputsFragment = 4;
	int MaxComputeBufferInputsGeometry = 0;
	int MaxComputeBufferInputsCompute = 8;
	int MaxComputeWorkGroupSize = 1024;
	int MaxComputeWorkGroupSizeZ = 64;
	int ConstantBufferOffsetAlignment = 256;
};

// The phone itself.
class IDevice
{
public:
	static IDevice& Current();
	virtual ~IDevice() = default;

	// What the phone tells now.
	virtual const DeviceFacts& Facts() const = 0;

	// Opens an address in the browser or in the app that the phone chooses for it.
	virtual void Open(std::string_view address) = 0;
};

} // namespace rooftop
