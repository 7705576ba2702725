/*
 * Registers the ad services, the controllers that show interstitials and the offers with the
 * container. The interfaces given to As decide how an object is driven: PreloadedState initializes
 * those bound as INeedInitialize once the player's game is loaded.
 */
#include "app/composition/AdsInstaller.h"

#include "base/container/Container.h"
#include "game/ads/moments/InterstitialMoments.h"
#include "game/ads/moments/Interstitials.h"
#include "game/ads/showing/AdReadinessMonitoringService.h"
#include "game/ads/showing/AdRevenueReporter.h"
#include "game/ads/showing/AdsService.h"
#include "game/ads/showing/MediationAdsProvider.h"
#include "game/interactions/actions/OfferActions.h"
#include "game/interactions/moments/TriggerableActionsInitializer.h"

namespace rooftop {

void BindAds(Container& container)
{
	container.Bind<AdRevenueReporter>().Single();
	container.Bind<MediationAdsProvider>().Single();
	// One binding serves both interfaces, so the cheats reach the same service as the game does.
	container.Bind<AdsService>().As<IAdsService, IAdsCheatService>().Single();
	container.Bind<AdReadinessMonitoringService>().As<INeedInitialize>().Single();

	container.Bind<Interstitials>().As<IInterstitials>().Single();
	container.Bind<ShowInterstitialEveryTimeIntervalController>().As<INeedInitialize, ITick>().Single();
	// Bound as ITick alone, so PreloadedState doesn't initialize it, unlike the other three
	// controllers here.
	container.Bind<ShowInactiveInterstitialController>().As<ITick>().Single();
	container.Bind<ShowInterstitialOnFreePlayLandingController>().As<INeedInitialize>().Single();
	container.Bind<ShowInterstitialOnScreenChangeController>().As<INeedInitialize>().Single();

	// Has no As, so it is asked for by its own class.
	container.Bind<PromoPremiumOffer>().Single();
	container.Bind<TriggerableActionsInitializer>().As<INeedInitialize>().Single();
}

} // namespace rooftop
