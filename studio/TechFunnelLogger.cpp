/*
 * Writes named steps of the start to the developer log, provided that the configuration switches
 * it on. Four start hooks report the fixed moments, and other code can add its own events through
 * the same two public methods. Both ask the context for the StartLog, which holds the switch and
 * the names already used.
 */
#include "studio/TechFunnelLogger.h"

#include "base/Context.h"
#include "base/text/Format.h"
#include "engine/StartHook.h"
#include "engine/assets/Assets.h"
#include "engine/frame/FrameLoop.h"
#include "studio/DevLogs.h"
#include "studio/TechFunnelLoggerConfig.h"
#include "studio/phone/AndroidDevice.h"

#include <cmath>
#include <set>

namespace rooftop {

DESCRIBE(TechFunnelLoggerConfig, IsEnabled, LogToAttributionEndDateUtc)

namespace {

struct StartLog
{
	bool IsEnabled = false;
	std::set<std::string, std::less<>> FiredSingleEvents;

	StartLog()
	{
		// The configuration is read only here, so switching it later does not affect a StartLog
		// that exists. A missing resource leaves IsEnabled false.
		const auto config = Assets::Current().Find<TechFunnelLoggerConfig>("TechFunnelLoggerConfig");
		IsEnabled = config && config->IsEnabled;
		if (IsEnabled)
			DevLogs::Log(Format("[TechFunnelLogger]: LogToAttributionEndDateUtc={0}", config->LogToAttributionEndDateUtc));
	}
};

void Write(std::string_view eventName)
{
	// Seconds become whole milliseconds: 1.25 is logged as 1250.
	auto milliseconds = std::llrint(FrameLoop::Current().Time().RealTime() * 1000);
	DevLogs::Log(Format("[TechFunnelLogger]: TF.{0}=({1}, {2})", eventName, milliseconds,
		AndroidDevice::GetDeviceAvailableMemoryMb()));
}

// These are objects at namespace scope, so they are constructed without anybody calling into this
// code.
const StartHook codeLoaded([] { TechFunnelLogger::WriteEvent("AfterAssembliesLoaded"); }, StartMoment::CodeLoaded);
const StartHook splashScreen([] { TechFunnelLogger::WriteEvent("BeforeSplashScreen"); }, StartMoment::BeforeSplashScreen);
const StartHook sceneLoad([] { TechFunnelLogger::WriteEvent("BeforeSceneLoad"); }, StartMoment::BeforeSceneLoad);
const StartHook sceneLoaded([] { TechFunnelLogger::WriteEvent("AfterSceneLoad"); }, StartMoment::AfterSceneLoad);

} // namespace

void TechFunnelLogger::WriteEvent(std::string_view eventName)
{
	if (Context::Current().Get<StartLog>().IsEnabled)
		Write(eventName);
}

void TechFunnelLogger::WriteEventOnes(std::string_view eventName)
{
	StartLog& log = Context::Current().Get<StartLog>();
	// The order matters: while logging is off, no name is remembered. The insertion reports true
	// only for a new name, which makes a repeated one fall through silently.
	if (log.IsEnabled && log.FiredSingleEvents.emplace(eventName).second)
		Write(eventName);
}

} // namespace rooftop
