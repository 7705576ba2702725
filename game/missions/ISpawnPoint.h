#pragma once

#include "base/ids/DistrictId.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

class SceneObject;
struct Quaternion;
struct Vector3;

// A place in the scene that has a name. Once it is gone, its position is the world's origin.
class ISpawnPoint
{
public:
	virtual ~ISpawnPoint() = default;

	virtual const SpawnPointId& Id() const = 0;
	virtual Vector3 Position() const = 0;
	virtual Quaternion Rotation() const = 0;
	virtual SceneObject& Transform() const = 0; // an error once it is gone
	virtual rooftop::DistrictId DistrictId() const = 0;
	virtual bool IsInsideLocker() const = 0; // in a district that is locked
};

} // namespace rooftop
