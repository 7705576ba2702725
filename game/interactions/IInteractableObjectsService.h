#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "base/records/Describe.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

class IInteractableObject;
enum class IndicatorType;

// Something that a mission puts into the world.
struct InteractableObjectConfig
{
	GameObjectAssetId AssetId;
	rooftop::SpawnPointId SpawnPointId;

	DESCRIBED(InteractableObjectConfig)
};

// Things that the player can use, each as long as a mission needs it. Of each configuration there is one at a time.
class IInteractableObjectsService
{
public:
	virtual ~IInteractableObjectsService() = default;

	virtual IInteractableObject& Spawn(
		const InteractableObjectConfig& config, IndicatorType indicatorType, bool isBeaconTurnOn) = 0;
	virtual void Destroy(const InteractableObjectConfig& config) = 0; // does nothing if there is none
};

} // namespace rooftop
