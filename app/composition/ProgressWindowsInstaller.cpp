/*
 * Registers the mediators of the battle pass and of the district screens, together with their
 * panels, reward helpers and notifiers. The two sides are built alike: each has a notifier for
 * collected rewards and one for level-ups, behind interfaces of its own, so neither can be taken
 * for the other. The helpers are bound by their own types.
 */
#include "app/composition/ProgressWindowsInstaller.h"

#include "app/windows/notifications/ProgressionExperienceNotificationService.h"
#include "app/windows/progress/BattlePassTrack.h"
#include "app/windows/progress/BattlePassViewMediator.h"
#include "app/windows/progress/CollectRewardNotifiers.h"
#include "app/windows/progress/DistrictPage.h"
#include "app/windows/progress/DistrictProgressionViewMediator.h"
#include "app/windows/progress/DistrictRewards.h"
#include "app/windows/progress/FirstDistrictVisit.h"
#include "app/windows/progress/LevelUpNotifiers.h"
#include "app/windows/progress/PremiumPass.h"
#include "app/windows/progress/RewardPanels.h"
#include "app/windows/rewards/RewardCollector.h"
#include "base/container/Container.h"

namespace rooftop {

void BindProgressWindows(Container& container)
{
	container.Bind<RewardPanels>().Single();
	container.Bind<BattlePassCollectRewardNotifier>().As<IBattlePassCollectRewardNotifier>().Single();
	container.Bind<DistrictProgressionCollectRewardNotifier>().As<IDistrictProgressionCollectRewardNotifier>().Single();
	container.Bind<BattlePassLevelUpNotifier>().As<IBattlePassLevelUpNotifier>().Single();
	container.Bind<DistrictProgressionLevelUpNotifier>().As<IDistrictProgressionLevelUpNotifier>().Single();
	// One object is both the queue and the thing to initialize, so what is queued reaches the
	// object that was set up.
	container.Bind<ProgressionExperienceNotificationService>()
		.As<IProgressionExperienceNotificationQueue, IInitialize>()
		.Single();
	container.Bind<RewardCollector>().Single();
	container.Bind<BattlePassTrack>().Single();
	container.Bind<PremiumPass>().Single();
	// NonLazy, as for the district mediator below: no line here asks for a mediator, so it mustn't
	// wait for somebody to need it.
	container.Bind<BattlePassViewMediator>().Single().NonLazy();
	container.Bind<DistrictRewards>().Single();
	container.Bind<DistrictPage>().Single();
	container.Bind<FirstDistrictVisit>().Single();
	container.Bind<DistrictProgressionViewMediator>().Single().NonLazy();
}

} // namespace rooftop
