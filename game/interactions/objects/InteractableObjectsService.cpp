/*
 * Creates an interactable object at its spawn point, with a beacon if wanted, and later destroys
 * it. The address of the configuration is the key, so `Destroy` needs the very configuration that
 * `Spawn` got and not an equal copy. Signals tell others of the object once it is set up, and
 * again before it is destroyed.
 */
#include "game/interactions/objects/InteractableObjectsService.h"

#include "base/AssertUtils.h"
#include "base/Errors.h"
#include "base/events/SignalBus.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/IBeaconService.h"
#include "game/core/IAssetDatabase.h"
#include "game/interactions/InteractionSignals.h"
#include "game/interactions/objects/InteractableObject.h"
#include "game/missions/ISpawnPoint.h"
#include "game/missions/ISpawnPointsProvider.h"
#include "studio/scene/IGameObjectFactory.h"

namespace rooftop {

DESCRIBE(InteractableObjectConfig, AssetId, SpawnPointId)

IInteractableObject& InteractableObjectsService::Spawn(
	const InteractableObjectConfig& config, IndicatorType indicatorType, bool isBeaconTurnOn)
{
	AssertUtils::NotNull(config.AssetId, "AssetId");
	AssertUtils::NotNull(config.SpawnPointId, "SpawnPointId");
	// An entry with an empty reference doesn't count: its object is gone, and the configuration
	// may be spawned again.
	if (const auto there = _spawned.find(&config); there != _spawned.end() && there->second)
		throw InvalidOperationException(Format("Attempt to instantiate existing interaction object {0}", config.AssetId));
	const Vector3 place = _points.Get(config.SpawnPointId).Position();
	SceneObject& copy = _objects.Instantiate(*_assets.GetGameObject(config.AssetId), true);
	copy.SetPosition(place);
	if (isBeaconTurnOn)
		_beacons.TurnOn(indicatorType, config.SpawnPointId);
	auto* object = copy.Find<InteractableObject>();
	if (!object)
		throw ConfigurationException(
			Format("Interaction object:{0} don't have {1} Component!", config.AssetId, "InteractableObject"));
	_spawned[&config] = *object;
	// Type and name come before the signal, so that listeners get a finished object. `Destroy`
	// later reads the type to turn off the right beacon.
	object->SetIndicatorType(indicatorType);
	object->SetName(std::string(config.AssetId.View()));
	_signals.Tell(OnSpawnedInteractableObjectSignal{*object});
	return *object;
}

void InteractableObjectsService::Destroy(const InteractableObjectConfig& config)
{
	const auto place = _spawned.find(&config);
	if (place == _spawned.end())
		return;
	// Copied, since erasing ends the entry. With the entry gone before the signal, a listener that
	// calls `Destroy` again finds nothing to do.
	const Ref<InteractableObject> object = place->second;
	_spawned.erase(place);
	if (!object)
		return;
	// Told while the object still exists: the indicators service now detaches its bubble, which
	// would otherwise be destroyed along with it.
	_signals.Tell(OnBeginDestroyInteractableObjectSignal{*object});
	_beacons.TurnOff(object->IndicatorType(), config.SpawnPointId);
	object->Object().Destroy();
}

} // namespace rooftop
