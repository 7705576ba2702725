#pragma once

#include "base/Log.h"

namespace rooftop {

// The log for services that are told which one to use.
class ILogger
{
public:
	virtual ~ILogger() = default;
	virtual void Write(LogType type, std::string_view tag, std::string_view message) = 0;
};

} // namespace rooftop
