/*
 * Names the described fields of the battle pass, including those that BattlePassState inherits
 * from ExperienceState.
 */
#include "metagame/state/BattlePassState.h"

namespace rooftop {

DESCRIBE(BattlePassSequenceState, BattlePassSequenceId, CollectedRewardsLog)
DESCRIBE(BattlePassState, IsPremiumActivated, Experience, Counters, BattlePassSequences, HasPromoBeenShown,
	ProgressionScreenShown)

} // namespace rooftop
