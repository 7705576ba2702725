/*
 * Describes the supporter gift's reward count and its time.
 */
#include "metagame/state/SupporterGiftState.h"

namespace rooftop {

DESCRIBE(SupporterGiftState, CurrentRewardCount, SupporterGiftAvailableTime)

} // namespace rooftop
