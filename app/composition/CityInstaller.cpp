/*
 * Registers the streets with the container: scene grid, moving objects, roads and lights, cars,
 * crowd, districts and loot. No service is called here; each is handed over with the interfaces
 * others may ask for, next to hooks such as ITick, INeedInitialize and ISceneTenant through which
 * it is driven. The order of the lines is part of the behaviour, because services are initialised
 * in the order they are bound and leave a scene in it too.
 */
#include "app/composition/CityInstaller.h"

#include "app/composition/BindConfig.h"
#include "game/city/CarTrafficConfigurations.h"
#include "game/city/CityCrowdConfiguration.h"
#include "game/city/SceneGridConfig.h"
#include "game/city/cars/CarTrafficService.h"
#include "game/city/cars/MissionCarsRepository.h"
#include "game/city/districts/DistrictStorages.h"
#include "game/city/grid/DynamicObjectsService.h"
#include "game/city/grid/SceneGridService.h"
#include "game/city/loot/EnemyDropService.h"
#include "game/city/loot/HeroBoxService.h"
#include "game/city/loot/LootBoxService.h"
#include "game/city/loot/SuitcaseAnalyticService.h"
#include "game/city/loot/SuitcasesService.h"
#include "game/city/pedestrians/CityCrowdService.h"
#include "game/city/roads/RoadsSystemService.h"
#include "game/city/roads/TrafficLightService.h"
#include "game/city/roads/Waypoint.h"

namespace rooftop {

void BindCity(Container& container)
{
	BindConfig<CarTrafficConfigurations>(container);
	BindConfig<SceneGridConfig>(container);
	// Tenants leave the scene in this order: nobody may come any more before those who are there go.
	container.Bind<SceneGridService>().As<SceneGridService, ISceneGridService, ITick, ISceneTenant>().Single();
	container.Bind<DynamicObjectsService>()
		.As<IDynamicObjectsService, IDynamicObjectsCheatService, INeedInitialize, ITick, ISceneTenant>()
		.Single();
	container.Bind<RoadsSystemService>().As<RoadsSystemService, IRoadsSystemService>().Single();
	// No As here, so the repository is asked for by its own type.
	container.Bind<WaypointRepository>().Single();
	container.Bind<TrafficLightService>().As<TrafficLightService, ITrafficLightService, ITick>().Single();
	// The one service in this function that takes both ITick and IFixedTick. Both must stay in the
	// list, or the container no longer knows it under the hook that was dropped.
	container.Bind<CarTrafficService>().As<CarTrafficService, ICarTrafficService, ITick, IFixedTick, ISceneTenant>().Single();
	container.Bind<MissionCarsRepository>().As<IMissionCarsRepository>().Single();
	BindConfig<CityCrowdConfiguration>(container);
	container.Bind<CityCrowdService>().As<CityCrowdService, ICityCrowdService, ITick, ISceneTenant>().Single();
	// The tenants of this function come as grid, moving objects, cars, crowd, district volumes,
	// district lockers and suitcases. Put a new tenant at the point where it should leave, not
	// just at the end.
	container.Bind<DistrictVolumesStorage>().As<IDistrictVolumesStorage, ISceneTenant>().Single();
	container.Bind<DistrictLockersStorage>().As<IDistrictLockersStorage, ISceneTenant>().Single();
	// Bound to nothing but the hook, so no other service can ask for it through this binding.
	container.Bind<EnemyDropService>().As<INeedInitialize>().Single();
	container.Bind<LootBoxService>().As<ILootBoxService>().Single();
	container.Bind<HeroBoxService>().As<IHeroBoxService, INeedInitialize>().Single();
	container.Bind<SuitcasesService>().As<ISuitcasesService, ISceneTenant>().Single();
	container.Bind<SuitcaseAnalyticService>().As<ISuitcaseAnalyticService>().Single();
}

} // namespace rooftop
