/*
 * Declares the service that puts the objects of missions into the world, at most one living object
 * for a configuration. The services it works with are held by reference and must outlive it.
 */
#pragma once

#include "base/Ref.h"
#include "game/interactions/IInteractableObjectsService.h"

#include <unordered_map>

namespace rooftop {

class IAssetDatabase;
class IBeaconService;
class IGameObjectFactory;
class ISpawnPointsProvider;
class InteractableObject;
class SignalBus;

class InteractableObjectsService final : public IInteractableObjectsService
{
public:
	InteractableObjectsService(SignalBus& signals, const IAssetDatabase& assets, IGameObjectFactory& objects,
		const ISpawnPointsProvider& points, IBeaconService& beacons)
		: _signals(signals), _assets(assets), _objects(objects), _points(points), _beacons(beacons) {}

	// Throws if the configuration's object is still there, or if the new one has no
	// `InteractableObject` component.
	IInteractableObject& Spawn(
		const InteractableObjectConfig& config, IndicatorType indicatorType, bool isBeaconTurnOn) override;
	void Destroy(const InteractableObjectConfig& config) override;

private:
	SignalBus& _signals;
	const IAssetDatabase& _assets;
	IGameObjectFactory& _objects;
	const ISpawnPointsProvider& _points;
	IBeaconService& _beacons;
	// A configuration has to stay at its address while its object is in the world. Erasing an
	// entry doesn't destroy the object.
	std::unordered_map<const InteractableObjectConfig*, Ref<InteractableObject>> _spawned; // some went with their scene
};

} // namespace rooftop
