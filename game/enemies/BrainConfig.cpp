#include "game/enemies/BrainConfig.h"

namespace rooftop {

DESCRIBE(BotGroupConfig, GroupId, MaxAttackers, TokenCooldown, TakeBackTokenCooldown)
DESCRIBE(BotGroupsPrioritySequence, Groups)
DESCRIBE(BotGroupPriorityConfig, Sequences)
DESCRIBE(BrainConfig, MaxAttackers, PriorityConfig, BaseGroupConfigs)
DESCRIBE(BotsConfig, PlayerTargetBrainConfig, NeutralTargetBrainConfig)

} // namespace rooftop
