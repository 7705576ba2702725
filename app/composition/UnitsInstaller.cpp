/*
 * Registers the settings, factories and database from which units come, and the services that
 * find, watch and steer the player's unit. All but the unit state are bound as single objects, so
 * factories and observers that name the same interface work on the same database and the same
 * player provider.
 */
#include "app/composition/UnitsInstaller.h"

#include "app/composition/BindConfig.h"
#include "app/composition/BindLasting.h"
#include "game/flow/player/PlayerFactory.h"
#include "game/flow/player/PlayerUnitController.h"
#include "game/flow/squad/HeroSquadMediator.h"
#include "game/flow/squad/PlayerHealth.h"
#include "game/units/SceneAttributeConfigs.h"
#include "game/units/UnitSettings.h"
#include "game/units/UnitTemplatesSettings.h"
#include "game/units/birth/UnitAnimatorFactory.h"
#include "game/units/birth/UnitFactory.h"
#include "game/units/birth/UnitsDatabase.h"
#include "game/units/links/VisualLinkService.h"
#include "game/units/player/DangerDetectorService.h"
#include "game/units/player/PlayerProvider.h"
#include "game/units/player/PlayerSkillsObserver.h"
#include "game/units/state/UnitState.h"

namespace rooftop {

void BindUnits(Container& container)
{
	BindConfig<UnitSettings>(container);
	BindConfig<UnitTemplatesSettings>(container);
	BindConfig<SceneAttributeConfigs>(container);
	// The exception among the bindings here: PerInjection gives each receiver a state of its own.
	// As a Single, all units would share one state, and a change to one would show in the others.
	container.Bind<UnitState>().As<IUnitState>().PerInjection();
	container.Bind<UnitAnimatorFactory>().As<IUnitAnimatorFactory>().Single();
	container.Bind<UnitsDatabase>().As<IUnitsDatabase>().Single();
	container.Bind<UnitFactory>().As<IUnitFactory>().Single();
	container.Bind<PlayerProvider>().As<IPlayerProvider>().Single();
	BindLasting<VisualLinkService, "VisualLinks">(container).As<IVisualLinkService>();
	// This service, PlayerSkillsObserver and HeroSquadMediator are reached here through
	// INeedInitialize alone: they are to be set up, not called by name.
	container.Bind<DangerDetectorService>().As<INeedInitialize>().Single();
	container.Bind<PlayerSkillsObserver>().As<INeedInitialize>().Single();
	container.Bind<PlayerFactory>().As<IPlayerFactory>().Single();
	container.Bind<PlayerUnitController>().Single();
	container.Bind<PlayerHealth>().As<IPlayerHealth>().Single();
	container.Bind<HeroSquadMediator>().As<INeedInitialize>().Single();
}

} // namespace rooftop
