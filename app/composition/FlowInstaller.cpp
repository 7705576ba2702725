/*
 * Registers what carries the player from scene to scene and through the campaign: scenes and
 * districts, claims of content, cutscenes, death and revival, the steps around a mission, and the
 * status shown in free play. Several services are started through IInitialize and others through
 * INeedInitialize, and within each hook the order of the lines counts. Helpers without a hook or
 * interface are bound by their own type and wait until somebody needs them.
 */
#include "app/composition/FlowInstaller.h"

#include "app/composition/BindConfig.h"
#include "game/ads/RewardedAdProcessingUiWrapper.h"
#include "game/city/daytime/EnvironmentService.h"
#include "game/city/districts/DistrictManager.h"
#include "game/flow/FreePlayStatusConfig.h"
#include "game/flow/LentHeroes.h"
#include "game/flow/campaign/ActivitiesCompletionTrackingService.h"
#include "game/flow/campaign/ArenaMissionController.h"
#include "game/flow/campaign/CampaignRest.h"
#include "game/flow/campaign/LaunchCompletion.h"
#include "game/flow/campaign/MissionChainProgressController.h"
#include "game/flow/campaign/MissionCleanup.h"
#include "game/flow/campaign/MissionRestartService.h"
#include "game/flow/campaign/NextMission.h"
#include "game/flow/campaign/PhoneCall.h"
#include "game/flow/claims/ContentClaimController.h"
#include "game/flow/claims/ContentClaimers.h"
#include "game/flow/claims/ContentItemViewModelFactory.h"
#include "game/flow/cutscenes/CutsceneManager.h"
#include "game/flow/freeplay/FreePlayStatusProvider.h"
#include "game/flow/freeplay/InactiveStatusProvider.h"
#include "game/flow/player/PlayerRepositioningService.h"
#include "game/flow/rating/RateUsService.h"
#include "game/flow/revival/PlayerDeathController.h"
#include "game/flow/revival/ReviveCharacterRequest.h"
#include "game/flow/scenes/EnvironmentCleanupService.h"
#include "game/flow/scenes/EnvironmentController.h"
#include "game/flow/scenes/LevelEnvironment.h"
#include "game/flow/scenes/SceneLoadService.h"
#include "game/flow/scenes/SceneService.h"
#include "game/interactions/moments/MissionActionsChain.h"
#include "game/interactions/moments/TriggerableActionsQueueController.h"
#include "game/interactions/wallet/InventoryDecorator.h"

namespace rooftop {

// They hear of a mission and of a scene in this order: where the player is comes before what follows from it.
void BindFlow(Container& container)
{
	// The IInitialize services of this function run as SceneService, EnvironmentController,
	// ActivitiesCompletionTrackingService, PlayerDeathController, MissionChainProgressController
	// and FreePlayStatusProvider. A service that relies on the current scene belongs below this
	// line.
	container.Bind<SceneService>().As<ISceneService, IInitialize>().Single();
	// One object serves those who read the district id and those who change it, so an update made
	// through IDistrictIdUpdater is seen through IDistrictIdProvider.
	container.Bind<DistrictManager>().As<IDistrictIdProvider, IDistrictIdUpdater, IDistrictManager>().Single();
	// A scene tenant too. BindFlow runs after BindCity, so it stands behind the tenants of the
	// streets and goes after them.
	container.Bind<LevelEnvironment>().As<LevelEnvironment, INeedInitialize, ISceneTenant>().Single();
	container.Bind<EnvironmentService>().As<IEnvironmentService>().Single();
	container.Bind<EnvironmentController>().As<IInitialize>().Single();
	container.Bind<EnvironmentCleanupService>().As<IEnvironmentCleanupService>().Single();
	container.Bind<SceneLoadService>().As<ISceneLoadService>().Single();
	container.Bind<RateUsService>().As<IRateUsService>().Single();
	container.Bind<InventoryDecorator>().As<IInventoryDecorator, INeedInitialize, IKeepRecords>().Single();
	container.Bind<ContentItemViewModelFactory>().As<IContentItemViewModelFactory>().Single();
	// Four claimers share IContentClaimer: cash, skins, characters and skills. They add up instead
	// of replacing each other, so whoever uses them has to take the whole set; asking for a single
	// IContentClaimer would be ambiguous. A new kind of content gets its own line here.
	container.Bind<CashClaimer>().As<IContentClaimer>().Single();
	container.Bind<CharacterSkinContentClaimer>().As<IContentClaimer>().Single();
	container.Bind<CharacterContentClaimer>().As<IContentClaimer>().Single();
	container.Bind<SkillContentClaimer>().As<IContentClaimer>().Single();
	container.Bind<ContentClaimController>().As<IContentClaimController>().Single();
	container.Bind<TriggerableActionsQueueController>().As<ITriggerableActionsQueueController>().Single();
	container.Bind<MissionActionsChain>().As<IMissionActionsChain>().Single();
	container.Bind<ActivitiesCompletionTrackingService>().As<IActivitiesCompletionTrackingService, IInitialize>().Single();
	container.Bind<CutsceneManager>().As<ICutsceneManager>().Single();
	container.Bind<RewardedAdProcessingUiWrapper>().Single();
	container.Bind<ReviveCharacterRequest>().As<IReviveCharacterRequest>().Single();
	container.Bind<PlayerDeathController>().As<IInitialize>().Single();
	container.Bind<PlayerRepositioningService>().As<IPlayerRepositioningService, ITick>().Single();
	// From here to PhoneCall the classes are bound by their own type and without hooks. They do
	// nothing at start, and their place among each other does not affect initialisation.
	container.Bind<CampaignRest>().Single();
	container.Bind<NextMission>().Single();
	container.Bind<LaunchCompletion>().Single();
	container.Bind<LentHeroes>().Single();
	container.Bind<MissionCleanup>().Single();
	container.Bind<PhoneCall>().Single();
	// IDisposable stands beside IInitialize so that what is begun at start can be ended when the
	// container goes. Keep the two together.
	container.Bind<MissionChainProgressController>().As<IInitialize, IDisposable>().Single();
	// This uses INeedInitialize while its neighbour above uses IInitialize. They are separate
	// hooks, so the order of these two lines alone does not say which of them starts first.
	container.Bind<ArenaMissionController>().As<INeedInitialize>().Single();
	container.Bind<MissionRestartService>().As<IMissionRestartService>().Single();
	BindConfig<FreePlayStatusConfig>(container);
	container.Bind<FreePlayStatusProvider>().As<IFreePlayStatusProvider, IInitialize, ITick>().Single();
	// Like FreePlayStatusProvider it works every tick, but it starts through the other hook.
	// Copying one line to make the other would change when it starts.
	container.Bind<InactiveStatusProvider>().As<IInactiveStatusProvider, INeedInitialize, ITick>().Single();
}

} // namespace rooftop
