#pragma once

#include "base/records/Describe.h"
#include "game/enemies/BotsBrainId.h"

namespace rooftop {

// How many enemies of a group may attack one target at once, and how soon after each other.
struct BotGroupConfig
{
	BotGroupId GroupId;
	int MaxAttackers = 0;
	float TokenCooldown = 0;         // seconds after an attack
	float TakeBackTokenCooldown = 0; // seconds after one that came to nothing

	DESCRIBED(BotGroupConfig)
};

// Which groups may make an attack: the first one that is ready.
struct BotGroupsPrioritySequence
{
	List<BotGroupId> Groups = Empty;

	DESCRIBED(BotGroupsPrioritySequence)
};

// Each attack goes by the next sequence of those that have somebody, from the last one to the first, again and again.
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
	List<BotGroupConfig> BaseGroupConfigs = Empty; // who belongs to no group here never attacks

	DESCRIBED(BrainConfig)
};

// How they do it where nobody says otherwise.
struct BotsConfig
{
	std::shared_ptr<const BrainConfig> PlayerTargetBrainConfig;
	std::shared_ptr<const BrainConfig> NeutralTargetBrainConfig; // for those whom the player defends

	DESCRIBED(BotsConfig)
};

} // namespace rooftop
