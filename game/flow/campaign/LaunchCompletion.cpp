/*
 * Finishes the launch around the first mission: the loading popup is filled, the mission awaited,
 * and then the game is reported as loaded. The offers wait in a flow of their own, so a store that
 * opens late doesn't hold up Run.
 */
#include "game/flow/campaign/LaunchCompletion.h"

#include "engine/flow/Waits.h"
#include "engine/phone/ICrashReporter.h"
#include "engine/phone/IStore.h"
#include "game/ads/INativeServicesInitializer.h"
#include "game/analytics/IAnalytics.h"
#include "game/flow/IFreePlayStatusProvider.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "studio/TechFunnelLogger.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/popups/LoadingPopupViewModel.h"

namespace rooftop {

Flow<> LaunchCompletion::Run(Flow<> firstMission)
{
	_windows.GetPopup<LoadingPopupViewModel>(true)->UpdateProgress.Execute(1, 0, 0);
	TechFunnelLogger::WriteEventOnes("StartMission.Begin");
	// If the mission throws, Run ends here and the launch isn't marked as completed.
	co_await std::move(firstMission);
	TechFunnelLogger::WriteEventOnes("StartMission.End");
	_analytics.GameLoaded();
	ICrashReporter::Current().MarkLaunchCompleted();
	_waiting.Start(MakeOffers());
	_moments.Trigger(TriggerableActionTriggerType::GameLoaded);
	_phone.InitializeServices();
	TechFunnelLogger::WriteEventOnes("GameLoaded");
}

// On most phones the store is open by then. If it opens later, offers mustn't come into a fight.
Flow<> LaunchCompletion::MakeOffers()
{
	// A store that is already open skips the wait, and free play isn't asked. Otherwise both must
	// hold in the same check.
	if (!IStore::Current().IsOpen())
		co_await Until([this] { return IStore::Current().IsOpen() && _freePlay.IsFreePlay().Value(); });
	_moments.Trigger(TriggerableActionTriggerType::OffersReady);
}

} // namespace rooftop
