/*
 * Holds the rules for when the player is asked for a rating.
 */
#pragma once

namespace rooftop {

class IRateUsConfiguration
{
public:
	virtual ~IRateUsConfiguration() = default;

	virtual bool ShowOncePerSession() const = 0;
	virtual bool DoNotBlockAds() const = 0;
	virtual bool ShouldShowAfterLevel(int level) const = 0;
};

} // namespace rooftop
