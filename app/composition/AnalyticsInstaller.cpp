/*
 * Registers the analytics with the container: where events are sent, what filters them, and the
 * listeners that report on missions, skills, heroes and sessions. Two interfaces for starting
 * appear side by side. Classes bound as INeedInitialize are initialized by PreloadedState, after
 * the player's game is loaded; those bound as IInitialize aren't part of that loop. Which one a
 * class takes therefore decides what it may rely on when it starts.
 */
#include "app/composition/AnalyticsInstaller.h"

#include "app/analytics/Analytics.h"
#include "app/analytics/ArenaAnalyticsService.h"
#include "app/analytics/GadgetsAnalyticProvider.h"
#include "app/analytics/GameEventTrackSystem.h"
#include "app/analytics/HeroSwitchAnalyticsService.h"
#include "app/analytics/LevelAnalyticService.h"
#include "app/analytics/MissionChainProgressAnalyticController.h"
#include "app/analytics/MissionFamilyReports.h"
#include "app/analytics/MissionIncidents.h"
#include "app/analytics/OstrelAnalyticProvider.h"
#include "app/analytics/PlayerSituation.h"
#include "app/analytics/ProductEventFilter.h"
#include "app/analytics/ProgressAnalyticsHandlers.h"
#include "app/analytics/ReportedSignals.h"
#include "app/analytics/SkillAnalyticsService.h"
#include "app/analytics/TutorialMissionAnalyticListener.h"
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
	// Registers a getter that asks IConfigProviderService for the config, not the config itself.
	BindConfig<ProductEventFilterConfig>(container);
	// The provider and the cheat setter are one object, so a sample set by a cheat is set on the
	// object that the readers ask.
	container.Bind<UserSampleService>().As<IUserSampleProvider, IUserSampleCheatSetter>().Single();
	container.Bind<GameSessionsManager>().As<ISessionsInfoProvider, IInitialize>().Single();
	// Takes INeedInitialize where the sessions manager above takes IInitialize, so its Initialize
	// runs with the player's game in place.
	container.Bind<FirstSessionPlayTimeTracker>()
		.As<IFirstSessionPlayTimeProvider, IFirstSessionPlayTimeTrackerCheat, INeedInitialize>()
		.Single();
	container.Bind<OstrelAnalyticProvider>().Single();
	container.Bind<GadgetsAnalyticProvider>().Single();
	container.Bind<PlayerSituation>().Single();
	container.Bind<ProductEventFilter>().Single();
	// Consumers such as ServicesInitializeState take IAnalytics, and that state uses it before
	// PreloadedState has initialized anything.
	container.Bind<Analytics>().As<IAnalytics>().Single();
	container.Bind<AnalyticUtility>().Single();
	container.Bind<ReportedSignals>().As<IInitialize>().Single();
	BindProgressAnalyticsHandlers(container);
	container.Bind<MissionFamilyReports>().As<IInitialize>().Single();
	container.Bind<EventMissionReports>().As<IInitialize>().Single();
	container.Bind<ArenaAnalyticsService>().As<INeedInitialize>().Single();
	// Names its own class in As beside IInitialize, so others can ask for the service itself.
	container.Bind<SkillAnalyticsService>().As<SkillAnalyticsService, IInitialize>().Single();
	container.Bind<HeroSwitchAnalyticsService>().As<IHeroSwitchAnalyticsService, IInitialize>().Single();
	container.Bind<LevelAnalyticService>().As<ILevelAnalyticService, IInitialize>().Single();
	container.Bind<MissionChainProgressAnalyticController>().As<IInitialize>().Single();
	container.Bind<MissionIncidents>().As<IInitialize>().Single();
	container.Bind<TutorialMissionAnalyticListener>().As<IInitialize>().Single();
	container.Bind<GameEventTrackSystem>().As<INeedInitialize>().Single();
	container.Bind<PerformanceTrackingMonitor>().As<IPerformanceTrackingMonitor, ITick>().Single();
}

} // namespace rooftop
