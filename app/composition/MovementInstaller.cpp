/*
 * Registers the movement state machine factory, the manager of moving units, their configuration
 * and one input manager with the container. BindMovement starts with BindInput, which already asks
 * the container for the device settings, so those must be bound before either runs.
 */
#include "app/composition/MovementInstaller.h"

#include "app/composition/BindConfig.h"
#include "app/storage/IDeviceSettingsProvider.h"
#include "game/movement/MovementStats.h"
#include "game/movement/PlayerInputSettings.h"
#include "game/movement/body/UnitsMovementManager.h"
#include "game/movement/input/KeyboardInputManager.h"
#include "game/movement/input/PlayerInputActivator.h"
#include "game/movement/sets/AbstractMovementStateMachineFactory.h"
#include "game/movement/sets/MovementStateMachineFactoryConfiguration.h"

namespace rooftop {

static void BindInput(Container& container)
{
	BindConfig<PlayerInputSettings>(container);
	container.Bind<PlayerInputActivator>().As<IPlayerInputActivator>().Single();
	// The choice is made once, while binding: KEYBOARD gets KeyboardInputManager, any other type
	// gets ScreenInputManager. Both take the same three interfaces, so a user of IInputManager
	// needn't know which one it has.
	if (container.Resolve<IDeviceSettingsProvider>().GetInputType() == InputType::KEYBOARD)
		container.Bind<KeyboardInputManager>().As<IInputManager, IInitialize, ILateTick>().Single();
	else
		container.Bind<ScreenInputManager>().As<IInputManager, IInitialize, ILateTick>().Single();
}

void BindMovement(Container& container)
{
	BindInput(container);
	BindConfig<LayersConfig>(container);
	BindConfig<MovementStateMachineFactoryConfiguration>(container);
	container.Bind<AbstractMovementStateMachineFactory>().Single();
	container.Bind<UnitsMovementManager>().As<INeedInitialize, ITick, ILateTick, IDisposable>().Single();
}

} // namespace rooftop
