#include "game/flow/campaign/LaunchCompletion.h"

#include "engine/phone/ICrashReporter.h"
#include "game/analytics/IAnalytics.h"
#include "game/analytics/INativeServicesInitializer.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "studio/TechFunnelLogger.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/LoadingPopupViewModel.h"

namespace rooftop {

Flow<> LaunchCompletion::Run(Flow<> firstMission)
{
	_windows.GetPopup<LoadingPopupViewModel>(true)->UpdateProgress.Execute(1, 0, 0);
	TechFunnelLogger::WriteEventOnes("StartMission.Begin");
	co_await std::move(firstMission);
	TechFunnelLogger::WriteEventOnes("StartMission.End");
	_analytics.GameLoaded();
	ICrashReporter::Current().MarkLaunchCompleted();
	_moments.Trigger(TriggerableActionTriggerType::OffersReady);
	_moments.Trigger(TriggerableActionTriggerType::GameLoaded);
	_phone.InitializeServices();
	TechFunnelLogger::WriteEventOnes("GameLoaded");
}

} // namespace rooftop
