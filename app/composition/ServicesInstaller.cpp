/*
 * Registers the services for routines, timers, online data, analytics and reviews. Most are types
 * for the container to build, while two are instances that exist already. The remote data service
 * is chosen by a setting in the assets, so these must be available before InstallBindings runs.
 */
#include "app/composition/ServicesInstaller.h"

#include "app/composition/AnalyticsInstaller.h"
#include "base/container/Container.h"
#include "engine/assets/Assets.h"
#include "studio/TechFunnelLogger.h"
#include "studio/online/EngineGameServices.h"
#include "studio/online/FirebaseAnalyticService.h"
#include "studio/online/FirebaseAppService.h"
#include "studio/online/FirebaseRemoteDataService.h"
#include "studio/online/MockRemoteDataService.h"
#include "studio/online/RemoteDataSettings.h"
#include "studio/phone/GPSReviewService.h"
#include "studio/routines/CoroutineRunnerRoot.h"
#include "studio/timers/TimerManager.h"

namespace rooftop {

namespace {

void BindRemoteDataService(Container& container)
{
	// Read once, while binding: changing the setting later doesn't swap the service. Both types
	// stand behind IRemoteDataService, so its users are the same either way.
	if (Assets::Current().Get<RemoteDataSettings>("RemoteDataSettings")->BuildLoadRemoteData)
		container.Bind<FirebaseRemoteDataService>().As<IRemoteDataService>().Single();
	else
		container.Bind<MockRemoteDataService>().As<IRemoteDataService>().Single();
}

} // namespace

void ServicesInstaller::InstallBindings(Container& container)
{
	// Begin and End enclose the bindings, so a Begin without its End shows that a step between
	// them threw.
	TechFunnelLogger::WriteEvent("ServicesInstaller.Begin");
	container.BindInstance<ICoroutineRunner>(CoroutineRunnerRoot::Instance());
	container.Bind<FirebaseAppService>().As<IFirebaseAppService>().Single();
	container.Bind<EngineGameServices>().As<IEngineGameServices>().Single();
	container.BindInstance(TimerManager::Instance());
	container.Bind<FirebaseAnalyticService>().As<IFirebaseAnalyticService>().Single();
	BindAnalytics(container);
	BindRemoteDataService(container);
	container.Bind<GPSReviewService>().As<IReviewService>().Single();
	TechFunnelLogger::WriteEvent("ServicesInstaller.End");
}

} // namespace rooftop
