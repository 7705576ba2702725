#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct WebHandleSizeForCharacter
{
	rooftop::CharacterId CharacterId;
	float Size = 0;

	DESCRIBED(WebHandleSizeForCharacter)
};

// How webs find the car that flees. The chase itself is a `ChaseCarStage` of its mission.
struct CarChaseMissionConfig
{
	float MissionCarSearchDistance = 40;
	float DefaultCarColliderSize = 5; // of the handle that webs catch
	List<Owned<WebHandleSizeForCharacter>> OverrideWebHandleSizeForCharacter = Empty;

	DESCRIBED(CarChaseMissionConfig)
};

} // namespace rooftop
