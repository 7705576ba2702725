#pragma once

#include "base/records/Describe.h"
#include "game/enemies/BotsBrainId.h"

namespace rooftop {

// How many enemies of a group may attack one target at once, and how soon after each other.
struct BotGroupConfig
{
	BotGroupId GroupId;
	int MaxAttackers = 0;
	float TokenCooldown = 0;         // seconds until the next attack after one that was made
	float TakeBackTokenCooldown = 0; // the same after an attack that came to nothing

	DESCRIBED(BotGroupConfig)
};

// The groups that may make one attack. It goes to the first group that is ready.
struct BotGroupsPrioritySequence
{
	List<BotGroupId> Groups = Empty;

	DESCRIBED(BotGroupsPrioritySequence)
};

// Each attack uses the next sequence, from the last one to the first, again and again, but for those without enemies.
struct BotGroupPriorityConfig
{
	List<BotGroupsPrioritySequence> Sequences = Empty;

	DESCRIBED(BotGroupPriorityConfig)
};

// How enemies take turns to attack one target.
struct BrainConfig
{
	int MaxAttackers = 0; // at once, of all groups
	BotGroupPriorityConfig PriorityConfig;
	List<BotGroupConfig> BaseGroupConfigs = Empty; // enemies of a group that isn't here never attack

	DESCRIBED(BrainConfig)
};

// How enemies take turns by default.
struct BotsConfig
{
	std::shared_ptr<const BrainConfig> PlayerTargetBrainConfig;
	std::shared_ptr<const BrainConfig> NeutralTargetBrainConfig; // for units that the player defends

	DESCRIBED(BotsConfig)
};

} // namespace rooftop
