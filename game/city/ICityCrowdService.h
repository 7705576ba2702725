#pragma once

namespace rooftop {

class SceneObject;
struct NpcNavMeshSpawnAreaSegment;

// The people in the streets who are nobody's enemies.
class ICityCrowdService
{
public:
	virtual ~ICityCrowdService() = default;

	virtual void Clear() = 0;

	// Makes passers-by in advance. They are hidden until they are needed.
	virtual void PreCreateUnits(int amount) = 0;

	// Somebody who walks about from there on; null where nobody can stand.
	virtual SceneObject* TrySpawn(const NpcNavMeshSpawnAreaSegment& segment) = 0;

	// Somebody who was removed already may be removed again.
	virtual void Remove(SceneObject& unit) = 0;
};

} // namespace rooftop
