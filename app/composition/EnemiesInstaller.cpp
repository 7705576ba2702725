/*
 * Registers the enemies: who is active and in which group, what the bots aim at, and the configs,
 * provider and factory of their brains. Each service goes out under one interface, so users never
 * depend on the concrete class through these bindings.
 */
#include "app/composition/EnemiesInstaller.h"

#include "app/composition/BindConfig.h"
#include "game/enemies/BrainConfig.h"
#include "game/enemies/registry/ActiveEnemyProvider.h"
#include "game/enemies/registry/EnemyGroupService.h"
#include "game/enemies/registry/StaticUnitDiesOnAloneService.h"
#include "game/enemies/turns/BotTargetsStorage.h"
#include "game/enemies/turns/BotsBrain.h"
#include "game/enemies/turns/BotsBrainConfigStorage.h"
#include "game/enemies/turns/BotsBrainProvider.h"
#include "metagame/config/enemies/ITokenTransferConfiguration.h"

namespace rooftop {

void BindEnemies(Container& container)
{
	BindConfig<BotsConfig>(container);
	container.Bind<ActiveEnemyProvider>().As<IActiveEnemyProvider>().Single();
	container.Bind<EnemyGroupService>().As<IEnemyGroupService>().Single();
	// Reached through its hook alone. It follows the registries of active enemies and groups, and
	// since binding order is initialisation order, moving it changes when it starts.
	container.Bind<StaticUnitDiesOnAloneService>().As<IInitialize>().Single();
	container.Bind<BotTargetsStorage>().As<IBotTargetsStorage>().Single();
	container.Bind<BotsBrainConfigStorage>().As<IBotsBrainConfigStorage>().Single();
	container.Bind<BotsBrainProvider>().As<IBotsBrainProvider>().Single();
	container.Bind<BotsBrainFactory>().As<IBotsBrainFactory>().Single();
}

} // namespace rooftop
