#pragma once

#include "base/Log.h"

namespace rooftop {

class DebugConfigurationsUtility
{
public:
	// Sets the log's filter as the resource "DebugConfigurations" says, if there is one. Runs by itself before the first
	// scene loads.
	static void LoadConfig();

	static void SetLogType(LogType type);
};

} // namespace rooftop
