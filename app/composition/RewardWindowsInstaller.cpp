/*
 * Registers the mediators of the windows for claimed cash, obtained characters, collected rewards,
 * level-ups and unlocked things, and the guides and helpers beside them. The mediators and
 * NotificationsController are bound NonLazy, because they are there to react and no line here asks
 * for them. The helpers can wait until something needs them.
 */
#include "app/composition/RewardWindowsInstaller.h"

#include "app/windows/HeroesScreenGuide.h"
#include "app/windows/ProgressionGuide.h"
#include "app/windows/notifications/NotificationsController.h"
#include "app/windows/notifications/NotificationsService.h"
#include "app/windows/rewards/CashFlight.h"
#include "app/windows/rewards/CharacterObtainedScreenViewMediator.h"
#include "app/windows/rewards/ClaimCashScreenViewMediator.h"
#include "app/windows/rewards/CollectRewardViewMediator.h"
#include "app/windows/rewards/LevelUpViewMediator.h"
#include "app/windows/rewards/RewardEquipper.h"
#include "app/windows/rewards/UnlockProgressionViewMediators.h"
#include "app/windows/rewards/UnlockScreenViewMediators.h"
#include "app/windows/shop/AdsPopupViewMediator.h"
#include "base/container/Container.h"

namespace rooftop {

void BindRewardWindows(Container& container)
{
	container.Bind<CashFlight>().Single();
	container.Bind<HeroesScreenGuide>().Single();
	container.Bind<ProgressionGuide>().Single();
	container.Bind<ProgressionAnnouncement>().Single();
	container.Bind<NotificationsService>().Single();
	container.Bind<NotificationsController>().Single().NonLazy();
	container.Bind<ClaimCashScreenViewMediator>().Single().NonLazy();
	container.Bind<CharacterObtainedScreenViewMediator>().Single().NonLazy();
	container.Bind<RewardEquipper>().Single();
	// This mediator and the one for level-ups also take INeedInitialize, which enters them among
	// the objects to be initialized; the others here are bound by their type alone.
	container.Bind<CollectRewardViewMediator>().As<INeedInitialize>().Single().NonLazy();
	container.Bind<LevelUpViewMediator>().As<INeedInitialize>().Single().NonLazy();
	// Each kind of unlock has a mediator type of its own, so a new kind needs another line here.
	container.Bind<UnlockBattlePassViewMediator>().Single().NonLazy();
	container.Bind<UnlockBusinessProgressionViewMediator>().Single().NonLazy();
	container.Bind<UnlockChinatownProgressionViewMediator>().Single().NonLazy();
	container.Bind<UnlockFeatureViewMediator>().Single().NonLazy();
	container.Bind<UnlockGadgetViewMediator>().Single().NonLazy();
	container.Bind<UnlockSkillViewMediator>().Single().NonLazy();
	container.Bind<UnlockSkinViewMediator>().Single().NonLazy();
	container.Bind<AdsPopupViewMediator>().Single().NonLazy();
}

} // namespace rooftop
