#pragma once

#include <string_view>

namespace rooftop {

// Logs the steps of the start, each with its time and the memory that the device has left, so that slow or failing
// steps can be found in the logs of devices. It works from the first moment on.
class TechFunnelLogger
{
public:
	static void WriteEvent(std::string_view eventName);

	// Logs an event only the first time in a run that its name is given.
	static void WriteEventOnes(std::string_view eventName);
};

} // namespace rooftop
