/*
 * Registers the actions of the game's start under four moments: offers ready, login, game loaded
 * and ads initialized. Nothing runs here; the controller makes the actions when their moment is
 * triggered.
 */
#include "game/interactions/moments/TriggerableActionsInitializer.h"

#include "base/container/Container.h"
#include "game/ads/InterstitialActions.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/interactions/actions/HeroActions.h"
#include "game/interactions/actions/OfferActions.h"
#include "game/interactions/actions/PopupActions.h"

namespace rooftop {

void TriggerableActionsInitializer::Initialize()
{
	using enum TriggerableActionTriggerType;
	// The order within a moment counts. `Trigger` keeps it as it stands, while `TriggerAsync` puts
	// higher priorities first and keeps it only among equals.
	_actions.RegisterAction<ShowPromoPremiumOfferPopupOnStart>(OffersReady);
	_actions.RegisterAction<ShowPremiumSubscriptionDailyRewardsPopup>(OffersReady);
	_actions.RegisterAction<ShowPremiumSubscriptionOfferAtStartup>(OffersReady);
	_actions.RegisterAction<TryShowForceUpdatePopupAtStartup>(Login);
	_actions.RegisterAction<ShowNewFeatureUpdatePopup>(GameLoaded);
	// Under `Trigger` this waits its turn behind the popup above, so throttling begins only after
	// that one has hidden.
	_actions.RegisterAction<StartThrottlingWhenGameLoaded>(GameLoaded);
	_actions.RegisterAction<ShowWhatHeGot>(GameLoaded);
	_actions.RegisterAction<ShowWeeklyDailyRewardAtStartUp>(GameLoaded);
	_actions.RegisterAction<TryShowCommunityLinkPopupAtStartup>(GameLoaded);
	_actions.RegisterAction<ShowInterstitialOnStart>(AdsInitialized);
}

} // namespace rooftop
