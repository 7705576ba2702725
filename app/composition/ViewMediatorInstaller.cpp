/*
 * Registers the mediators of the windows, with the configuration and helpers that go with them.
 * InstallBindings binds some itself and leaves the progress, battle, hero and reward windows to
 * four functions that fill the same container. Most mediators are NonLazy, as no line here asks
 * for them. Near the end the input type decides about the cursor, so the device settings must be
 * bound before this runs.
 */
#include "app/composition/ViewMediatorInstaller.h"

#include "app/composition/BattleWindowsInstaller.h"
#include "app/composition/BindConfig.h"
#include "app/composition/HeroWindowsInstaller.h"
#include "app/composition/ProgressWindowsInstaller.h"
#include "app/composition/RewardWindowsInstaller.h"
#include "app/payments/Checkout.h"
#include "app/storage/IDeviceSettingsProvider.h"
#include "app/windows/CursorService.h"
#include "app/windows/HeroLooks.h"
#include "app/windows/battle/CharacterVignetteViewMediator.h"
#include "app/windows/battle/DeliveryProgressViewMediator.h"
#include "app/windows/battle/InputPopupViewMediator.h"
#include "app/windows/battle/MissionsJournalPopupViewMediator.h"
#include "app/windows/battle/MoveResourcePopupViewMediator.h"
#include "app/windows/battle/PlayerStatusViewMediator.h"
#include "app/windows/battle/ResourcesPopupViewMediator.h"
#include "app/windows/battle/RespawnViewMediator.h"
#include "app/windows/battle/TimerPopupViewMediator.h"
#include "app/windows/battle/VignettePopupViewMediator.h"
#include "app/windows/popups/CommunityLinkViewMediator.h"
#include "app/windows/popups/FadePopupViewMediator.h"
#include "app/windows/popups/ForceUpdateViewMediator.h"
#include "app/windows/popups/LanguagesMediator.h"
#include "app/windows/popups/LoadingScreenViewMediator.h"
#include "app/windows/popups/NewFeatureUpdatePopupViewMediator.h"
#include "app/windows/popups/PlayedVersion.h"
#include "app/windows/popups/SettingsPopupViewMediator.h"
#include "app/windows/rewards/DailyRewardsPopupViewMediator.h"
#include "app/windows/shop/InstantMoneyViewMediator.h"
#include "app/windows/shop/PremiumSubscriptionDailyRewardViewMediator.h"
#include "app/windows/shop/PremiumSubscriptionOfferViewMediator.h"
#include "app/windows/shop/PromoCharacterOfferViewMediator.h"
#include "app/windows/shop/PromoNoAdsOfferViewMediator.h"
#include "app/windows/shop/PromoPremiumOfferViewMediator.h"
#include "app/windows/shop/ShopChest.h"
#include "app/windows/shop/ShopPopupViewMediator.h"
#include "game/movement/InputType.h"
#include "studio/TechFunnelLogger.h"
#include "studio/online/ServiceData.h"
#include "ui/battle/vignettes/CharacterVignetteSetConfig.h"
#include "ui/popups/BuildSpritesConfig.h"
#include "ui/rewards/CharacterObtainedScreenConfig.h"
#include "ui/widgets/ResourcesViewSettings.h"

namespace rooftop {

void ViewMediatorInstaller::InstallBindings(Container& container)
{
	// Paired with the End event in the last line: if a binding or the lookup of the device
	// settings throws, the End is missing, which narrows down where the start stopped.
	TechFunnelLogger::WriteEvent("ViewMediatorInstaller.Begin");
	BindConfig<BuildSpritesConfig>(container);
	BindConfig<CharacterObtainedScreenConfig>(container);
	container.Bind<HeroLooks>().Single();
	// The type is listed beside the interface, so the one object can be asked for as Checkout and
	// is also among those to be initialized.
	container.Bind<Checkout>().As<Checkout, INeedInitialize>().Single();
	BindProgressWindows(container);
	// Without NonLazy, unlike most mediators here: being bound as IInitialize is what brings this
	// one to life.
	container.Bind<LoadingScreenViewMediator>().As<IInitialize>().Single();
	container.Bind<FadePopupViewMediator>().As<INeedInitialize>().Single().NonLazy();
	// ITick enters this mediator among the objects that are ticked, so it can follow the input
	// while the game runs; its neighbours without ITick have to be told of changes.
	container.Bind<InputPopupViewMediator>().As<ITick>().Single().NonLazy();
	BindBattleWindows(container);
	// The set of vignettes is configuration of its own, bound beside the mediator that shows them;
	// remove or move the two together.
	BindConfig<CharacterVignetteSetConfig>(container);
	container.Bind<CharacterVignetteViewMediator>().Single().NonLazy();
	container.Bind<MissionsJournalPopupViewMediator>().Single().NonLazy();
	container.Bind<PlayerStatusViewMediator>().Single().NonLazy();
	container.Bind<RespawnViewMediator>().Single().NonLazy();
	container.Bind<TimerPopupViewMediator>().Single().NonLazy();
	container.Bind<VignettePopupViewMediator>().Single().NonLazy();
	container.Bind<DailyRewardsPopupViewMediator>().Single().NonLazy();
	// The factory and the chest are helpers without a window, so they needn't exist before
	// something asks for them, and are bound without NonLazy.
	container.Bind<ShopProductViewModelFactory>().Single();
	container.Bind<ShopChest>().Single();
	container.Bind<ShopPopupViewMediator>().Single().NonLazy();
	container.Bind<PromoPremiumOfferViewMediator>().Single().NonLazy();
	container.Bind<PromoCharacterOfferViewMediator>().Single().NonLazy();
	container.Bind<PromoNoAdsOfferViewMediator>().Single().NonLazy();
	container.Bind<PremiumSubscriptionOfferViewMediator>().Single().NonLazy();
	container.Bind<PremiumSubscriptionDailyRewardViewMediator>().Single().NonLazy();
	// This mediator, the one for settings and the one for languages take INeedInitialize as well
	// as NonLazy: they are created unasked and then have a step of setting up, which the offers
	// above don't have by their bindings.
	container.Bind<InstantMoneyViewMediator>().As<INeedInitialize>().Single().NonLazy();
	container.Bind<SettingsPopupViewMediator>().As<INeedInitialize>().Single().NonLazy();
	// No mediator and no window, so it isn't NonLazy; it takes part through INeedInitialize.
	container.Bind<PlayedVersion>().As<INeedInitialize>().Single();
	container.Bind<LanguagesMediator>().As<INeedInitialize>().Single().NonLazy();
	BindConfig<ServiceData>(container);
	container.Bind<ForceUpdateViewMediator>().Single().NonLazy();
	container.Bind<NewFeatureUpdatePopupViewMediator>().Single().NonLazy();
	container.Bind<CommunityLinkViewMediator>().Single().NonLazy();
	BindConfig<ResourcesViewSettings>(container);
	container.Bind<ResourcesPopupViewMediator>().Single().NonLazy();
	container.Bind<MoveResourcePopupViewMediator>().Single().NonLazy();
	container.Bind<DeliveryProgressViewMediator>().Single().NonLazy();
	BindHeroWindows(container);
	BindRewardWindows(container);
	// The same test as in BindInput, so the cursor service goes with KeyboardInputManager. With
	// any other input type nothing is bound in its place; it has no service interface by which
	// others could miss it.
	if (container.Resolve<IDeviceSettingsProvider>().GetInputType() == InputType::KEYBOARD)
		container.Bind<CursorService>().As<IInitialize, ITick>().Single();
	TechFunnelLogger::WriteEvent("ViewMediatorInstaller.End");
}

} // namespace rooftop
