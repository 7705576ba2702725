#pragma once

#include "game/enemies/BotsBrainId.h"
#include "base/records/Describe.h"

namespace rooftop {

// How a kind of enemy thinks and fights.
struct EnemyBehaviourConfig
{
	BotGroupId GroupId;
	float AttackSeriesCooldown = 0; // seconds

	DESCRIBED(EnemyBehaviourConfig)
};

} // namespace rooftop
