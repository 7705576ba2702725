#pragma once

#include "base/Ref.h"
#include "game/missions/DebugMissionUnitGroup.h"

#include <memory>
#include <vector>

namespace rooftop {

class Container;
class IMissionInfo;
class IUnitsDatabase;
class SceneObject;
struct DebugMissionConfiguration;
struct Vector3;

// Places missions that testers put together.
class DebugMissionGenerator
{
public:
	DebugMissionGenerator(const DebugMissionConfiguration& config, const IUnitsDatabase& units, Container& services)
		: _config(config), _units(units), _services(services) {}

	// The mission faces the player.
	std::shared_ptr<const IMissionInfo> CreateMission(const Vector3& position, const Vector3& player,
		const std::vector<DebugMissionUnitGroup>& groups);

private:
	const DebugMissionConfiguration& _config;
	const IUnitsDatabase& _units;
	Container& _services;
	Ref<SceneObject> _spawnPoint; // of the scene; gone with it
};

} // namespace rooftop
