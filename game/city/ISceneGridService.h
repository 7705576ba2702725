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

// The cars and passers-by, who come and go around the player.
class IDynamicObjectsService
{
public:
	virtual ~IDynamicObjectsService() = default;
	virtual void Clear() = 0;

	// Switched off, all of them vanish, and nobody comes until it is switched on again.
	virtual void SetActive(bool isActive) = 0;
};

} // namespace rooftop
