/*
 * Fills two pages of options: one makes the phone freeze for longer than the watchdog's limit, the
 * other starts and stops the watchdog.
 */
#include "app/testing/pages/ANRCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "engine/phone/IWatchdog.h"
#include "game/ads/IANRWatchDogService.h"
#include "metagame/config/settings/IANRWatchDogConfiguration.h"
#include "studio/DevLogs.h"

namespace rooftop {

void ANRCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("ANR Test");
	options.Action("Generate ANR", [this] { GenerateANR(); });
	options.Value("Generate ANR On App Pause", _generatesOnPause);
}

void ANRCheatOptions::GenerateANR()
{
	constexpr int Margin = 1000; // or the watchdog might not have looked by then
	DevLogs::Log("Generate ANR on the UI thread");
	// With a limit of 5000 ms the phone stands still for 6000 ms.
	IWatchdog::Current().FreezePhone(_watchdog.ANRTimeoutMs() + Margin);
}

void ANRWatchDogCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("ANR Watch Dog");
	options.Action("Start", [this] { _watchdog.Start("Cheats"); });
	options.Action("Stop", [this] { _watchdog.Stop(); });
}

} // namespace rooftop
