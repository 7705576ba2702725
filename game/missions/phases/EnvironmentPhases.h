#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "base/ids/SceneId.h"
#include "game/missions/IPhaseConfig.h"
#include "game/missions/SpawnPointId.h"

namespace rooftop {

class IMissionInfo;
class SceneObject;

// Something that belongs to the mission appears or vanishes.
struct SetMissionEnvironmentActivePhaseConfig : IPhaseConfig
{
	Ref<SceneObject> MissionEnvironmentGameObject;
	bool IsEnabled = false;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetMissionEnvironmentActivePhaseConfig)
};

void AddEnvironmentSwitch(const IMissionInfo& mission, bool isOn, PhaseConfigs& phases); // the mission's own place

// A template stands at a point as soon as the mission's phases are made, and until the mission goes. Others find it by the tag
// "{0}_MissionEnvironment", which names the point.
struct InstantiateMissionEnvironmentPhaseConfig : IPhaseConfig
{
	SpawnPointId MissionPoint;
	GameObjectAssetId MissionEnvironmentPrefab;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(InstantiateMissionEnvironmentPhaseConfig)
};

// The player goes to another scene. The mission doesn't wait for that.
struct LoadScenePhaseConfig : IPhaseConfig
{
	rooftop::SceneId SceneId;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(LoadScenePhaseConfig)
};

} // namespace rooftop
