#pragma once

namespace rooftop {

class ISpawnPoint;
class SceneObject;
struct SpawnPointId;

// Finds the places of the loaded scene by their names.
class ISpawnPointsProvider
{
public:
	virtual ~ISpawnPointsProvider() = default;

	// An id that no point has is an InvalidOperationException.
	virtual ISpawnPoint& Get(const SpawnPointId& id) const = 0;
	virtual ISpawnPoint& GetRandom() const = 0;
};

// Points add themselves, also those of missions that are placed later.
class ISpawnPointsStorage
{
public:
	virtual ~ISpawnPointsStorage() = default;

	virtual void Add(const SpawnPointId& id, SceneObject& place) = 0;
	virtual void Clear() = 0; // called before another scene comes
};

} // namespace rooftop
