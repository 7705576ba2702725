#pragma once

#include "base/maths/Rect.h"
#include "engine/scene/Component.h"
#include "game/city/grid/SceneGrid.h"

namespace rooftop {

class RoadSystem;
class SceneGridService;
struct SceneGridConfig;

// Covers the city with cells when the scene begins, and tells each which lanes lead through it.
class SceneGridInitializer : public Component
{
public:
	Vector3 Corner;         // the corner with the lowest x and z
	Vector3 Size;           // its height doesn't matter
	Ref<RoadSystem> Road;   // there needn't be any
	float StreetHeight = 0; // passers-by appear near it, and on no roof

	void Construct(SceneGridService& service, const SceneGridConfig& config);
	void WhenStarted() override;

	DESCRIBED(SceneGridInitializer)

private:
	void AddLanes(SceneGrid& grid) const;

	SceneGridService* _service = nullptr;
	const SceneGridConfig* _config = nullptr;
	std::unique_ptr<SceneGrid> _grid;
};

} // namespace rooftop
