#include "app/composition/ServicesInstaller.h"

#include "app/analytics/Analytics.h"
#include "base/container/Container.h"
#include "studio/TechFunnelLogger.h"
#include "studio/online/FirebaseAnalyticService.h"
#include "studio/online/FirebaseAppService.h"
#include "studio/online/FirebaseRemoteDataService.h"
#include "studio/online/MockRemoteDataService.h"
#include "studio/phone/GPSReviewService.h"
#include "studio/routines/CoroutineRunnerRoot.h"
#include "studio/timers/TimerManager.h"

namespace rooftop {

DESCRIBE_DERIVED(ServicesInstaller, Component, BuildLoadRemoteData)

namespace {

void BindRemoteDataService(Container& container, bool isLoaded)
{
	if (isLoaded)
		container.Bind<FirebaseRemoteDataService>().As<IRemoteDataService>().Single();
	else
		container.Bind<MockRemoteDataService>().As<IRemoteDataService>().Single();
}

} // namespace

void ServicesInstaller::InstallBindings(Container& container) const
{
	TechFunnelLogger::WriteEvent("ServicesInstaller.Begin");
	container.BindInstance<ICoroutineRunner>(CoroutineRunnerRoot::Instance());
	container.Bind<FirebaseAppService>().As<IFirebaseAppService>().Single();
	container.BindInstance(TimerManager::Instance());
	container.Bind<FirebaseAnalyticService>().As<IFirebaseAnalyticService>().Single();
	container.Bind<Analytics>().As<Analytics, IAnalytics>().Single();
	BindRemoteDataService(container, BuildLoadRemoteData);
	container.Bind<GPSReviewService>().As<IReviewService>().Single();
	TechFunnelLogger::WriteEvent("ServicesInstaller.End");
}

} // namespace rooftop
