/*
 * Guards stretches of work with the phone's watchdog, on phones below a memory limit. The
 * constructor subscribes to the watchdog's events. Start then decides whether a hang may kill the
 * app and sets the watchdog going, and Stop ends the watch.
 */
#include "game/ads/showing/ANRWatchDogService.h"

#include "base/Log.h"
#include "engine/phone/IWatchdog.h"
#include "game/ads/IANRCheatOptions.h"
#include "metagame/config/settings/IANRWatchDogConfiguration.h"
#include "studio/DevLogs.h"
#include "studio/phone/AndroidDevice.h"

namespace rooftop {

ANRWatchDogService::ANRWatchDogService(const IANRWatchDogConfiguration& configuration, IANRCheatOptions& cheats)
	: _configuration(configuration)
{
	// The watchdog's own thread calls this: it asks nothing that the main thread may be changing.
	_notResponding = IWatchdog::Current().NotResponding.Subscribe(
		[this, &log = Log::Current(), &watchdog = IWatchdog::Current()] {
			log.Write(LogType::Log, "ANRWatchDogService: the game doesn't respond");
			if (_killsApp)
				watchdog.KillApp();
		});
	_paused = IWatchdog::Current().Paused.Subscribe([&cheats] {
		DevLogs::Log("ANRWatchDogService: the game is paused");
		if (cheats.GenerateANROnAppPause())
			cheats.GenerateANR();
	});
	_resumed = IWatchdog::Current().Resumed.Subscribe([] { DevLogs::Log("ANRWatchDogService: the game goes on"); });
}

void ANRWatchDogService::Start(std::string_view place)
{
	if (!IsEnabled())
		return;
	// Set before the watchdog starts, since its callback reads nothing but this flag. With killing
	// switched on and a limit of 3000, a phone of 2048 MB is killed and one of 3000 is not.
	_killsApp = _configuration.KillAppOnTrigger()
		&& AndroidDevice::GetDeviceTotalMemoryMb() < _configuration.DisableKillAppForDeviceRAMInMb();
	IWatchdog::Current().Start(_configuration.ANRTimeoutMs(), place);
	DevLogs::Log("ANRWatchDogService started");
}

void ANRWatchDogService::Stop()
{
	if (!IsEnabled())
		return;
	IWatchdog::Current().Stop();
	DevLogs::Log("ANRWatchDogService stopped");
}

bool ANRWatchDogService::IsEnabled() const
{
	// The limit itself is outside: at 4000, a phone of 4000 MB gets no watchdog.
	return _configuration.IsEnabled()
		&& AndroidDevice::GetDeviceTotalMemoryMb() < _configuration.DisableForDeviceRAMInMb();
}

} // namespace rooftop
