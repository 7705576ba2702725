#pragma once

#include "base/records/Describe.h"

namespace rooftop {

class SceneObject;

// What the missions that testers ask for are made of.
struct DebugMissionConfiguration
{
	std::shared_ptr<const SceneObject> MissionEnvironmentPrefab; // its mission is a DebugFightMissionConfig
	std::shared_ptr<const SceneObject> SpawnPointPrefab;         // a spawn point "DebugMission"

	DESCRIBED(DebugMissionConfiguration)
};

} // namespace rooftop
