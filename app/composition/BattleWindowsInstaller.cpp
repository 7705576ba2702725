/*
 * Registers the mediators of the battle windows with the container, each as a single object. Apart
 * from HeroSquadViewMediator they are all NonLazy, so they are made without anyone asking for
 * them. That matters because a mediator bound under no interface may have no consumer that would
 * bring it to life.
 */
#include "app/composition/BattleWindowsInstaller.h"

#include "app/composition/BindConfig.h"
#include "app/windows/battle/ArenaLayoutMediator.h"
#include "app/windows/battle/ArenaMissionCompleteProgressPopupViewMediator.h"
#include "app/windows/battle/ArenaMissionCompleteViewMediator.h"
#include "app/windows/battle/BattleScreenViewMediator.h"
#include "app/windows/battle/CashIncomeViewMediator.h"
#include "app/windows/battle/CombatMessagesViewMediator.h"
#include "app/windows/battle/ConversationScreenViewMediator.h"
#include "app/windows/battle/DefendObjectMissionPopupViewMediator.h"
#include "app/windows/battle/DialoguePopupViewMediator.h"
#include "app/windows/battle/HealthBarSetViewMediator.h"
#include "app/windows/battle/HeroSenseButtonMediator.h"
#include "app/windows/battle/HeroSquadViewMediator.h"
#include "app/windows/battle/IndicatorsPopupViewMediator.h"
#include "app/windows/battle/InteractionsPopupViewMediator.h"
#include "app/windows/battle/LootBoxPopupViewMediator.h"
#include "app/windows/battle/NextArenaLevelPopupViewMediator.h"
#include "app/windows/battle/OfferButtonMediator.h"
#include "app/windows/battle/PlainWindows.h"
#include "app/windows/battle/ProgressionButtonsMediator.h"
#include "app/windows/battle/RewardButtonsMediator.h"
#include "app/windows/battle/SideMissionSelectionViewMediator.h"
#include "app/windows/battle/TutorialPopupViewMediator.h"
#include "base/container/Container.h"
#include "game/units/HealthBarSettings.h"

namespace rooftop {

void BindBattleWindows(Container& container)
{
	// Lets services take the settings as a const reference, fetched through
	// IConfigProviderService.
	BindConfig<HealthBarSettings>(container);
	// The one mediator here without NonLazy. As names its own class too, so others can take the
	// mediator itself and not just its IInitialize side.
	container.Bind<HeroSquadViewMediator>().As<HeroSquadViewMediator, IInitialize>().Single();
	// The pattern for a plain window: no As, and NonLazy at the end. Without NonLazy the mediator
	// would wait for its first request.
	container.Bind<BattleScreenViewMediator>().Single().NonLazy();
	container.Bind<ArenaLayoutMediator>().Single().NonLazy();
	// No header of this name is included above; the class comes in through another of the
	// includes.
	container.Bind<ArenaProgressViewMediator>().Single().NonLazy();
	container.Bind<ArenaMissionCompleteViewMediator>().Single().NonLazy();
	container.Bind<ArenaMissionCompleteProgressPopupViewMediator>().Single().NonLazy();
	container.Bind<NextArenaLevelPopupViewMediator>().Single().NonLazy();
	container.Bind<ProgressionButtonsMediator>().Single().NonLazy();
	container.Bind<RewardButtonsMediator>().Single().NonLazy();
	container.Bind<OfferButtonMediator>().Single().NonLazy();
	container.Bind<HeroSenseButtonMediator>().Single().NonLazy();
	container.Bind<HealthBarSetViewMediator>().Single().NonLazy();
	container.Bind<CombatMessagesViewMediator>().Single().NonLazy();
	container.Bind<ConversationScreenViewMediator>().Single().NonLazy();
	container.Bind<InteractionsPopupViewMediator>().Single().NonLazy();
	container.Bind<DialoguePopupViewMediator>().Single().NonLazy();
	container.Bind<DefendObjectMissionPopupViewMediator>().Single().NonLazy();
	container.Bind<LootBoxPopupViewMediator>().Single().NonLazy();
	container.Bind<CashIncomeViewMediator>().Single().NonLazy();
	// This class and the two after it have no header of their own name above either, so look for
	// them in the headers that hold several windows.
	container.Bind<EmptyScreenMediator>().Single().NonLazy();
	container.Bind<QuickTimeEventsPopupViewMediator>().Single().NonLazy();
	container.Bind<CinematicFadePopupMediator>().Single().NonLazy();
	container.Bind<TutorialPopupViewMediator>().Single().NonLazy();
	container.Bind<SideMissionSelectionViewMediator>().Single().NonLazy();
	// The one mediator here that is bound as ITick. The cheats get their indicator information
	// from the same object.
	container.Bind<IndicatorsPopupViewMediator>().As<ITick, IIndicatorCheatInfoProvider>().Single().NonLazy();
}

} // namespace rooftop
