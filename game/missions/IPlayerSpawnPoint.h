#pragma once

namespace rooftop {

class SceneObject;
struct Vector3;

// The places of a scene at which the player may begin: a component, which `Scenes` finds.
class IPlayerSpawnPoint
{
public:
	virtual ~IPlayerSpawnPoint() = default;

	virtual SceneObject* FindNearest(const Vector3& position) const = 0; // null if there is none
};

} // namespace rooftop
