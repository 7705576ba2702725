#include "app/composition/MovementInstaller.h"

#include "app/composition/BindConfig.h"
#include "game/movement/MovementStats.h"
#include "game/movement/body/UnitsMovementManager.h"
#include "game/movement/sets/AbstractMovementStateMachineFactory.h"
#include "game/movement/sets/MovementStateMachineFactoryConfiguration.h"

namespace rooftop {

void BindMovement(Container& container)
{
	BindConfig<LayersConfig>(container);
	BindConfig<MovementStateMachineFactoryConfiguration>(container);
	container.Bind<AbstractMovementStateMachineFactory>().Single();
	container.Bind<UnitsMovementManager>().As<INeedInitialize, ITick, ILateTick, IDisposable>().Single();
}

} // namespace rooftop
