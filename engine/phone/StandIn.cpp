#include "engine/phone/StandIn.h"

#include "base/Context.h"
#include "base/Errors.h"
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
#include "engine/phone/TestLabStandIn.h"
#include "engine/phone/VibratorStandIn.h"
#include "engine/phone/WatchdogStandIn.h"

namespace rooftop {

void StandIn::ThrowIfFails() const
{
	if (Fails)
		throw Exception("The stand-in was told to fail.");
}

// One of each a context. A program for a real phone has its own services here.
#define STAND_IN(Service) \
	Service##StandIn& Service##StandIn::Current() { return Context::Current().Get<Service##StandIn>(); } \
	I##Service& I##Service::Current() { return Service##StandIn::Current(); }

STAND_IN(AdsMediation)
STAND_IN(AppServices)
STAND_IN(Attribution)
STAND_IN(CrashReporter)
STAND_IN(Device)
STAND_IN(Haptics)
STAND_IN(InAppReview)
STAND_IN(LocalNotifications)
STAND_IN(OnlineServices)
STAND_IN(RemoteValues)
STAND_IN(TestLab)
STAND_IN(Vibrator)
STAND_IN(Watchdog)

} // namespace rooftop
