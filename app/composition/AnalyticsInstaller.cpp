#include "app/composition/AnalyticsInstaller.h"

#include "app/analytics/Analytics.h"
#include "app/analytics/GadgetsAnalyticProvider.h"
#include "app/analytics/OstrelAnalyticProvider.h"
#include "app/analytics/PlayerSituation.h"
#include "app/analytics/ProductEventFilter.h"
#include "app/analytics/ProgressAnalyticsHandlers.h"
#include "app/analytics/ReportedSignals.h"
#include "app/analytics/UserSampleService.h"
#include "app/composition/BindConfig.h"
#include "game/analytics/AnalyticUtility.h"
#include "game/analytics/ProductEventFilterConfig.h"
#include "game/analytics/performance/PerformanceTrackingMonitor.h"
#include "game/analytics/sessions/FirstSessionPlayTimeTracker.h"
#include "game/analytics/sessions/GameSessionsManager.h"

namespace rooftop {

void BindAnalytics(Container& container)
{
	BindConfig<ProductEventFilterConfig>(container);
	container.Bind<UserSampleService>().As<IUserSampleProvider, IUserSampleCheatSetter>().Single();
	container.Bind<GameSessionsManager>().As<ISessionsInfoProvider, IInitialize>().Single();
	container.Bind<FirstSessionPlayTimeTracker>()
		.As<IFirstSessionPlayTimeProvider, IFirstSessionPlayTimeTrackerCheat, INeedInitialize>()
		.Single();
	container.Bind<OstrelAnalyticProvider>().Single();
	container.Bind<GadgetsAnalyticProvider>().Single();
	container.Bind<PlayerSituation>().Single();
	container.Bind<ProductEventFilter>().Single();
	container.Bind<Analytics>().As<IAnalytics>().Single();
	container.Bind<AnalyticUtility>().Single();
	container.Bind<ReportedSignals>().As<IInitialize>().Single();
	BindProgressAnalyticsHandlers(container);
	container.Bind<PerformanceTrackingMonitor>().As<IPerformanceTrackingMonitor, ITick>().Single();
}

} // namespace rooftop
