/*
 * Describes the ad times of hero unlocks and their set.
 */
#include "metagame/state/TimerSetState.h"

namespace rooftop {

DESCRIBE(CharacterUnlockTimerState, CharacterId, AdRefreshTime)
DESCRIBE(TimerSetState, CharacterUnlockTimers)

} // namespace rooftop
