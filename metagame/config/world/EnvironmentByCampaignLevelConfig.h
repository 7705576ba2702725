#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "base/ids/SceneId.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

namespace rooftop {

// Something that stands in a scene for some levels of the campaign.
struct EnvironmentByCampaignLevelConfig
{
	int SpawnAtCampaignLevel = 0;
	int DespawnAtCampaignLevel = 0; // the first level without it
	rooftop::SceneId SceneId;
	GameObjectAssetId EnvironmentId; // stands only once at a time
	Vector3 Position;

	DESCRIBED(EnvironmentByCampaignLevelConfig)
};

} // namespace rooftop
