/*
 * Sets the log's filter from an authored resource when the game starts.
 */
#include "studio/DebugConfigurationsUtility.h"

#include "engine/StartHook.h"
#include "engine/assets/Assets.h"
#include "studio/DebugConfigurations.h"

namespace rooftop {

// Hands LoadConfig to the start; nothing else here calls it.
static const StartHook hook(&DebugConfigurationsUtility::LoadConfig);

void DebugConfigurationsUtility::LoadConfig()
{
	// Without the resource the log keeps the filter it had.
	if (auto config = Assets::Current().Find<DebugConfigurations>("DebugConfigurations"))
		SetLogType(config->AllowedLogType);
}

void DebugConfigurationsUtility::SetLogType(LogType type) { Log::Current().SetFilterType(type); }

} // namespace rooftop
