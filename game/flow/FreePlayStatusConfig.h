#pragma once

#include "base/ids/SceneId.h"
#include "game/units/UnitAttribute.h"
#include "metagame/core/MissionType.h"

namespace rooftop {

// When the player is in free play.
struct FreePlayStatusConfig
{
	List<UnitAttribute> NotFreePlayUnitAttributes = Empty;            // none of these
	List<SceneId> FreePlayScenes = Empty;                             // one of these
	List<MissionType> NotFreePlayCampaignMissionTypes = Empty;        // none of these
	List<std::string> NotFreePlayViews = Empty;                       // and none of these windows on top

	DESCRIBED(FreePlayStatusConfig)
};

} // namespace rooftop
