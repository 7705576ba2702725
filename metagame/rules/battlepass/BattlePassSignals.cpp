/*
 * Gives the description macros the fields of the battle pass signals; a derived signal lists just
 * those it adds to its base.
 */
#include "metagame/rules/battlepass/BattlePassSignals.h"

namespace rooftop {

DESCRIBE_DERIVED(BattlePassCounterExperienceEarnedSignal, ProgressionCounterExperienceEarnedSignal)
DESCRIBE_DERIVED(BattlePassExperienceChangedSignal, ProgressionExperienceChangedSignal)
DESCRIBE(BattlePassLevelChangedSignal, OldLevel, NewLevel, ProgressionCounterId)
DESCRIBE_DERIVED(BattlePassRewardCollectedSignal, ProgressionRewardCollectedSignal, IsPremium)

} // namespace rooftop
