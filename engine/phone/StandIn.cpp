#include "engine/phone/StandIn.h"

#include "base/Errors.h"
#include "base/Log.h"
#include "base/records/Json.h"
#include "engine/phone/AdsMediationStandIn.h"
#include "engine/phone/AppServicesStandIn.h"
#include "engine/phone/AttributionStandIn.h"
#include "engine/phone/CrashReporterStandIn.h"
#include "engine/phone/DeviceStandIn.h"
#include "engine/phone/HapticsStandIn.h"
#include "engine/phone/InAppReviewStandIn.h"
#include "engine/phone/LocalNotificationsStandIn.h"
#include "engine/phone/OnlineServicesStandIn.h"
#include "engine/phone/RemoteValuesStandIn.h"
#include "engine/phone/StoreStandIn.h"
#include "engine/phone/TestLabStandIn.h"
#include "engine/phone/VibratorStandIn.h"
#include "engine/phone/WatchdogStandIn.h"
#include "engine/preferences/Preferences.h"

namespace rooftop {

// Answers call this once the delay is over, so a change of Fails while a request is waiting still
// counts.
void StandIn::ThrowIfFails() const
{
	if (Fails)
		throw Exception("The stand-in was told to fail.");
}

// The type must describe the object behind the pointer, which is filled in place. After a failure
// it may be half filled, so the template in the header then drops it and returns an empty one.
bool StandIn::ReadNotes(std::string_view key, const Description& type, void* notes)
{
	const std::string kept = Preferences::Current().Plain.GetText(key);
	try
	{
		// With no text kept yet, the notes stay as the caller made them, and that counts as
		// success.
		if (!kept.empty())
			ReadDocument(kept, type, notes);
		return true;
	}
	catch (const SerializationException& error)
	{
		// Only errors of the format end here, with the key in the log; other exceptions go on to
		// the caller.
		Log::Current().Write(LogType::Warning, error.what(), key);
		return false;
	}
}

// A program for a real phone has its own services here.
IAdsMediation& IAdsMediation::Current() { return AdsMediationStandIn::Current(); }
// A program that defines one of these functions itself can't link this definition too, since a
// function may have only one.
IAppServices& IAppServices::Current() { return AppServicesStandIn::Current(); }
IAttribution& IAttribution::Current() { return AttributionStandIn::Current(); }
ICrashReporter& ICrashReporter::Current() { return CrashReporterStandIn::Current(); }
IDevice& IDevice::Current() { return DeviceStandIn::Current(); }
IHaptics& IHaptics::Current() { return HapticsStandIn::Current(); }
IInAppReview& IInAppReview::Current() { return InAppReviewStandIn::Current(); }
ILocalNotifications& ILocalNotifications::Current() { return LocalNotificationsStandIn::Current(); }
IOnlineServices& IOnlineServices::Current() { return OnlineServicesStandIn::Current(); }
IRemoteValues& IRemoteValues::Current() { return RemoteValuesStandIn::Current(); }
IStore& IStore::Current() { return StoreStandIn::Current(); }
ITestLab& ITestLab::Current() { return TestLabStandIn::Current(); }
IVibrator& IVibrator::Current() { return VibratorStandIn::Current(); }
IWatchdog& IWatchdog::Current() { return WatchdogStandIn::Current(); }

} // namespace rooftop
