#pragma once

#include "base/ids/SceneId.h"

namespace rooftop {

// Where the player is and goes.
class ISceneService
{
public:
	virtual ~ISceneService() = default;

	virtual bool IsNeedReload(int nextCampaignLevel) const = 0; // it is played elsewhere
	virtual SceneId CurrentSceneId() const = 0;                 // missing until the first one has loaded
	virtual SceneId CurrentMissionSceneId() const = 0;          // where the next mission is played
	virtual SceneId GetCampaignMissionSceneId(int campaignLevel) const = 0;
};

} // namespace rooftop
