/*
 * Registers the camera configs, the camera manager with its controller, the beacons and the
 * highlighting of enemies. Configs that services take through an interface need two bindings, one
 * for the class and one that passes the same object on. The camera manager is a copied template
 * that stays across scene loads, while the other services are plain single objects.
 */
#include "app/composition/CamerasInstaller.h"

#include "app/composition/BindConfig.h"
#include "app/composition/BindLasting.h"
#include "game/camera/BeaconConfiguration.h"
#include "game/camera/CameraDisabledScreenSetConfig.h"
#include "game/camera/CharacterCameraConfigs.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/camera/beacons/BeaconService.h"
#include "game/camera/flow/CameraController.h"
#include "game/camera/input/RotationInput.h"
#include "game/camera/manager/AbstractCameraManager.h"
#include "game/camera/sense/EnemiesCombatHighlighter.h"
#include "game/camera/sense/EnemyGroupHighlightController.h"
#include "game/camera/sense/HighlightRenderFeatureController.h"
#include "game/missions/IndicatorSetConfig.h"

namespace rooftop {

void BindCameras(Container& container)
{
	BindConfig<ThirdPersonCameraConfig>(container);
	BindConfig<CharacterCameraConfigs>(container);
	// Returns the config bound just above under its interface, so both types lead to one object.
	// Without the class binding this getter would have no argument to work on.
	container.BindGetter([](const CharacterCameraConfigs& configs) -> const ICharacterCameraConfiguration& { return configs; });
	BindConfig<CameraDisabledScreenSetConfig>(container);
	container.BindGetter(
		[](const CameraDisabledScreenSetConfig& screens) -> const ICameraDisabledScreenSetConfig& { return screens; });
	// Bound under its own class as well as the interfaces that start it, tick it late and dispose
	// of it.
	container.Bind<UnitTransformFollower>().As<UnitTransformFollower, IInitialize, ILateTick, IDisposable>().Single();
	// The template is named "CameraManager", unlike the class, so renaming the class doesn't
	// change which asset is fetched.
	BindLasting<AbstractCameraManager, "CameraManager">(container).As<ICameraManager>().NonLazy();
	container.Bind<CameraController>().As<INeedInitialize>().Single();
	BindConfig<IndicatorSetConfig>(container);
	BindConfig<BeaconConfiguration>(container);
	container.Bind<BeaconService>().As<IBeaconService>().Single();
	// PreloadedState initializes the same object that others use as IOutlineRenderer, so its
	// Initialize comes after the player's game is loaded.
	container.Bind<HighlightRenderFeatureController>().As<INeedInitialize, IOutlineRenderer>().Single();
	container.Bind<EnemiesCombatHighlighter>().As<IEnemiesCombatHighlighter>().Single();
	container.Bind<EnemyGroupHighlightController>().As<IInitialize>().Single();
	container.Bind<RotationInput>().As<IRotationInput, IInitialize, ITick>().Single();
}

} // namespace rooftop
