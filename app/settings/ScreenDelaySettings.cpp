/*
 * Describes the members of both delay settings under the names that remote documents use, so
 * renaming a member here breaks the match. ReviveSettings also logs its text at every GetSettings.
 */
#include "app/settings/ScreenDelaySettings.h"

#include "studio/DevLogs.h"

namespace rooftop {

DESCRIBE_DERIVED(LevelCompleteScreenSettings, RemoteSettings, showNexLevelDelay)
DESCRIBE_DERIVED(ReviveSettings, RemoteSettings, showScreenDelay)

std::string ReviveSettings::GetSettings() const
{
	const std::string settings = RemoteSettings::GetSettings();
	DevLogs::LogWarning("ReviveScreen\n" + settings);
	return settings;
}

} // namespace rooftop
