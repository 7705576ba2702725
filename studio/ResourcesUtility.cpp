/*
 * Wraps the unloading of unused assets in two log lines; the second waits until the unloading has
 * finished.
 */
#include "studio/ResourcesUtility.h"

#include "engine/assets/Assets.h"
#include "studio/DevLogs.h"

namespace rooftop {

Flow<> ResourcesUtility::UnloadUnusedAssets()
{
	DevLogs::Log("Start unloading unused assets");
	co_await Assets::Current().UnloadUnused();
	DevLogs::Log("End unloading unused assets");
}

} // namespace rooftop
