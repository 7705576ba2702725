/*
 * Describes the settings by which enemies take turns, field by field for the records, and requires
 * both default brains of `BotsConfig`: the one for the player and the one for neutral units.
 */
#include "game/enemies/BrainConfig.h"

#include "engine/assets/ContentRule.h"

namespace rooftop {

DESCRIBE(BotGroupConfig, GroupId, MaxAttackers, TokenCooldown, TakeBackTokenCooldown)
DESCRIBE(BotGroupsPrioritySequence, Groups)
DESCRIBE(BotGroupPriorityConfig, Sequences)
DESCRIBE(BrainConfig, MaxAttackers, PriorityConfig, BaseGroupConfigs)
DESCRIBE(BotsConfig, PlayerTargetBrainConfig, NeutralTargetBrainConfig)
RULE(BotsConfig, PlayerTargetBrainConfig, Needed())
RULE(BotsConfig, NeutralTargetBrainConfig, Needed())

} // namespace rooftop
