/*
 * Registers the missions of every kind: campaign, side, debug, arena, encounter, camp, portal and
 * event. Shared parts such as spawn points, phases and loops come first, together with the
 * databases that are read out of one levels config. Each kind then binds its service and, where it
 * has them, a generator before it and a controller after it. A service goes out under several
 * narrow interfaces, for information, loops, data or cheats, so that each user sees just the side
 * it needs.
 */
#include "app/composition/MissionsInstaller.h"

#include "app/composition/BindConfig.h"
#include "base/container/Hooks.h"
#include "game/enemies/IBotTargetsStorage.h"
#include "game/enemies/IBotsBrain.h"
#include "game/missions/campaign/CampaignMissionDatabaseProvider.h"
#include "game/missions/campaign/CampaignMissionGenerator.h"
#include "game/missions/campaign/CampaignMissionService.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/campaign/ClosestMission.h"
#include "game/missions/campaign/CurrentMission.h"
#include "game/missions/DebugMissionConfiguration.h"
#include "game/missions/FamilyMissions.h"
#include "game/missions/arenas/ArenaMissionService.h"
#include "game/missions/camps/DazuCampMissionController.h"
#include "game/missions/camps/DazuCampMissionService.h"
#include "game/missions/debug/DebugMissionGenerator.h"
#include "game/missions/debug/DebugMissionService.h"
#include "game/missions/encounters/EncounterMissionController.h"
#include "game/missions/encounters/EncounterMissionGenerator.h"
#include "game/missions/encounters/EncounterMissionService.h"
#include "game/missions/events/EventMissionController.h"
#include "game/missions/events/EventMissionService.h"
#include "game/missions/chase/MissionIndicatorHandler.h"
#include "game/missions/kinds/MissionLoopFactory.h"
#include "game/missions/kinds/MissionsStructureConstructor.h"
#include "game/missions/kinds/PlacedMissions.h"
#include "game/missions/messages/MissionMessagePresenter.h"
#include "game/missions/MissionMessageConfigurations.h"
#include "game/missions/phases/PhaseFactory.h"
#include "game/missions/places/SpawnPointsManager.h"
#include "game/missions/portals/PortalMissionController.h"
#include "game/missions/portals/PortalMissionService.h"
#include "game/missions/side/ProposedSideMissionService.h"
#include "game/missions/side/SideMissionProvider.h"
#include "game/missions/side/SideMissionService.h"
#include "game/missions/SpawnVariantsConfig.h"
#include "game/missions/waves/WaveFight.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnitFactory.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "metagame/rules/metrics/IGameMetricWriter.h"

namespace rooftop {

namespace {

using Levels = const LevelsGeneratorConfig&;

// One config holds the databases of six kinds, and each getter exposes one of them by its
// interface. Asking for IPortalMissionDatabase, for example, runs the lambda with
// LevelsGeneratorConfig and gives *levels.Portals. Users therefore need not know of the config
// that holds them.
void BindDatabases(Container& container)
{
	BindConfig<LevelsGeneratorConfig>(container);
	// The return type is spelled out on purpose: without it the lambda would return by value and
	// try to copy the database. The member is dereferenced unchecked, so it must be set in the
	// config by the time the getter runs.
	container.BindGetter([](Levels levels) -> const IEncounterMissionDatabase& { return *levels.Encounters; });
	container.BindGetter([](Levels levels) -> const IDazuCampMissionDatabase& { return *levels.DazuCamps; });
	container.BindGetter([](Levels levels) -> const IPortalMissionDatabase& { return *levels.Portals; });
	container.BindGetter([](Levels levels) -> const ISideMissionDatabase& { return *levels.SideMissions; });
	container.BindGetter([](Levels levels) -> const IArenaMissionDatabase& { return *levels.Arenas; });
	container.BindGetter([](Levels levels) -> const IEventMissionDatabase& { return *levels.EventMissions; });
}

} // namespace

void BindMissions(Container& container)
{
	BindConfig<SpawnVariantsConfig>(container);
	// Spawn points are put in through ISpawnPointsStorage and read through ISpawnPointsProvider.
	// Both must lead to the same object, so do not split this into two bindings.
	container.Bind<SpawnPointsManager>().As<ISpawnPointsProvider, ISpawnPointsStorage>().Single();
	container.Bind<PhaseFactory>().As<IPhaseFactory>().Single();
	container.Bind<MissionIndicatorHandler>().Single();
	// The single PerInjection binding in this function: every user gets a wave fight of its own,
	// so two missions do not share the progress of one fight.
	container.Bind<WaveFight>().PerInjection();
	BindDatabases(container);
	container.Bind<MissionsStructureConstructor>().Single();
	container.Bind<MissionLoopFactory>().Single();
	// Bound under its own type for users and under IDisposable, so that it can let go of what it
	// holds at the end.
	container.Bind<PlacedMissions>().As<PlacedMissions, IDisposable>().Single();
	// The campaign database is not among the getters above. It comes from a provider class, so a
	// change to LevelsGeneratorConfig does not by itself reach it.
	container.Bind<CampaignMissionDatabaseProvider>().As<ICampaignMissionDatabase>().Single();
	container.Bind<CampaignMissionGenerator>()
		.As<CampaignMissionGenerator, ICampaignMissionInfoProvider, ICampaignMissionDataProvider>()
		.Single();
	container.Bind<CampaignMissionService>()
		.As<ICampaignMissionService, ICampaignMissionLoopProvider, ICampaignMissionCheatService>()
		.Single();
	// Offers information, loop and data of the current mission through three interfaces of one
	// object, so that the three answers speak of the same mission.
	container.Bind<CurrentMission>()
		.As<ICurrentMissionInfoProvider, ICurrentMissionLoopProvider, ICurrentMissionDataProvider>()
		.Single();
	container.Bind<SideMissionProvider>().As<ISideMissionProvider>().Single();
	container.Bind<ProposedSideMissionService>().As<IProposedSideMissionService>().Single();
	// All side mission interfaces lead to one service. The cheat interface works on the same state
	// as the real one, so a cheat is seen by those who ask for information.
	container.Bind<SideMissionService>()
		.As<ISideMissionService, ISideMissionInfoProvider, ISideMissionDataProvider, ISideMissionLoopProvider,
			ISideMissionCheatService>()
		.Single();
	BindConfig<DebugMissionConfiguration>(container);
	container.Bind<DebugMissionGenerator>().Single();
	// The first IInitialize service of this function. Those of encounters and events follow it in
	// the order of their lines.
	container.Bind<DebugMissionService>().As<IDebugMissionInfoProvider, IInitialize, IDisposable>().Single();
	// IMissionFamily gathers arenas, encounters, camps, portals and events, in that order.
	// Campaign, side and debug missions are not part of it. A new kind that should be treated like
	// the five must list the interface as well.
	container.Bind<ArenaMissionService>()
		.As<IArenaMissionService, IArenaMissionInfoProvider, IArenaMissionLoopProvider, IArenaMissionCheatService, IMissionFamily>()
		.Single();
	// Generator, service and controller of encounters all start through IInitialize, in that
	// order, so the service finds its generator started and the controller finds both.
	container.Bind<EncounterMissionGenerator>().As<EncounterMissionGenerator, IInitialize>().Single();
	container.Bind<EncounterMissionService>()
		.As<IEncounterMissionService, IEncounterMissionInfoProvider, IEncounterMissionCheatService, IMissionFamily, IInitialize,
			IDisposable>()
		.Single();
	container.Bind<EncounterMissionController>().As<IInitialize, ITick>().Single();
	container.Bind<DazuCampMissionService>()
		.As<DazuCampMissionService, IDazuCampMissionInfoProvider, IDazuCampMissionCheatService, IMissionFamily>()
		.Single();
	// Camp and portal controllers start through INeedInitialize, but those of encounters and
	// events through IInitialize. Check which hook is meant before copying one of these lines.
	container.Bind<DazuCampMissionController>().As<INeedInitialize>().Single();
	container.Bind<PortalMissionService>()
		.As<PortalMissionService, IPortalMissionInfoProvider, IPortalMissionCheatService, IMissionFamily>()
		.Single();
	container.Bind<PortalMissionController>().As<INeedInitialize>().Single();
	container.Bind<EventMissionService>()
		.As<IEventMissionService, IEventMissionInfoProvider, IEventMissionProvider, IEventMissionCheatService, IMissionFamily>()
		.Single();
	container.Bind<EventMissionController>().As<IInitialize>().Single();
	BindConfig<MissionMessageConfigurations>(container);
	// Bound without an interface and made at start: it presents messages on its own account and
	// does not wait for a caller.
	container.Bind<MissionMessagePresenter>().Single().NonLazy();
	// Comes after the services of every kind of mission and has no hook, so it takes no part in
	// the order of initialisation.
	container.Bind<ClosestMission>().As<IClosestMissionInfoProvider>().Single();
}

} // namespace rooftop
