/*
 * Names the described fields of the unlocker records, from a goal's count up to the set that holds
 * both lists.
 */
#include "metagame/state/CharacterSkinUnlockerSetState.h"

namespace rooftop {

DESCRIBE(GoalState, Current)
DESCRIBE(CharacterSkinGoalUnlockerState, CharacterSkinId, Goal)
DESCRIBE(CharacterSkinProgressionRewardUnlockerState, CharacterSkinId, CanUnlock)
DESCRIBE(CharacterSkinUnlockerSetState, GoalUnlockers, ProgressionRewardUnlockers)

} // namespace rooftop
