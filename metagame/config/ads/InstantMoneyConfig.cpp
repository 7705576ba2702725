/*
 * Lists the fields that describe InstantMoneyConfig, both bounds of the cooldown included.
 */
#include "metagame/config/ads/InstantMoneyConfig.h"

namespace rooftop {

DESCRIBE(InstantMoneyConfig, IsEnabled, CashReward, CollectRewardTime, MinCooldownTime, MaxCooldownTime,
	PixelPositionOffsetX, PixelPositionOffsetY, Scale, ShowPaidWatchSprite)

} // namespace rooftop
