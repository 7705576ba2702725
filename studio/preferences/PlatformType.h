#pragma once

#include "base/records/Describe.h"
#include "engine/phone/IDevice.h"

namespace rooftop {

// An authored value for each platform.
template<class T>
struct PlatformType
{
	T Android{};
	T Ios{};
	T Desktop{};

	// The value for the platform that the game runs on.
	const T& Value() const
	{
		switch (IDevice::Current().Facts().Platform)
		{
			case Platform::Ios: return Ios;
			case Platform::Desktop: return Desktop;
			default: return Android;
		}
	}

	DESCRIBED(PlatformType)
};

using PlatformFloat = PlatformType<float>;
using PlatformString = PlatformType<std::string>;

} // namespace rooftop
