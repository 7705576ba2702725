#pragma once

namespace rooftop {

class SceneGrid;

// Keeps the city alive around the player and nowhere else.
class ISceneGridService
{
public:
	virtual ~ISceneGridService() = default;

	virtual void SetActive(bool isActive) = 0;
	virtual void SetGrid(SceneGrid& grid) = 0;
	virtual void RemoveGrid() = 0;
};

// All that comes and goes with the player's way.
class IDynamicObjectsService
{
public:
	virtual ~IDynamicObjectsService() = default;
	virtual void Clear() = 0;

	// Whoever is there goes, and nobody comes until they may again.
	virtual void SetActive(bool isActive) = 0;
};

} // namespace rooftop
