/*
 * Read-only access to the settings of the instant money. The bounds of the cooldown aren't
 * exposed: callers get a time already drawn from GetNextCooldownTime.
 */
#pragma once

namespace rooftop {

class IInstantMoneyConfiguration
{
public:
	virtual ~IInstantMoneyConfiguration() = default;

	virtual bool IsEnabled() const = 0;
	virtual int CashReward() const = 0;
	virtual float CollectRewardTime() const = 0;
	virtual float PixelPositionOffsetX() const = 0;
	virtual float PixelPositionOffsetY() const = 0;
	virtual float Scale() const = 0;
	virtual bool ShowPaidWatchSprite() const = 0;
	virtual float GetNextCooldownTime() const = 0; // drawn anew every time
};

} // namespace rooftop
