#pragma once

#include "engine/scene/Component.h"
#include "game/missions/IPlayerSpawnPoint.h"

namespace rooftop {

class SpawnPoint;
struct SpawnPointId;

// The places at which the player may begin in a scene.
class PlayerSpawnPoint : public Component, public IPlayerSpawnPoint
{
public:
	List<Ref<SpawnPoint>> SpawnPoints = Empty;

	SceneObject& Get(const SpawnPointId& id) const; // the first one if none has that id
	SceneObject* FindNearest(const Vector3& position) const override;

	DESCRIBED(PlayerSpawnPoint)
};

} // namespace rooftop
