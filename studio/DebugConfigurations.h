#pragma once

#include "base/Log.h"
#include "base/records/Describe.h"

namespace rooftop {

ENUM(LogType, Error, Assert, Warning, Log, Exception)

// The resource "DebugConfigurations": how much the log keeps. A quieter game is made by authoring a stricter type.
struct DebugConfigurations
{
	LogType AllowedLogType = LogType::Log;
	DESCRIBED(DebugConfigurations)
};

} // namespace rooftop
