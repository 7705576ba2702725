#pragma once

#include "base/ids/GameObjectAssetId.h"

#include <memory>
#include <span>

namespace rooftop {

class Container;
class IAssetDatabase;
class IMissionInfo;
class ISpawnPointsProvider;
class MissionEnvironment;
struct MissionPlan;

// Places missions of all families in the city.
class MissionsStructureConstructor
{
public:
	MissionsStructureConstructor(const IAssetDatabase& assets, const ISpawnPointsProvider& points, Container& services)
		: _assets(assets), _points(points), _services(services) {}

	// One of the templates stands in the city from now on.
	std::shared_ptr<const IMissionInfo> ConstructMission(MissionPlan plan, std::span<const GameObjectAssetId> templates);

private:
	MissionEnvironment& Place(const MissionPlan& plan, const GameObjectAssetId& id);

	const IAssetDatabase& _assets;
	const ISpawnPointsProvider& _points;
	Container& _services;
};

} // namespace rooftop
