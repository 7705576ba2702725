/*
 * Looks up the instant money settings and draws the cooldown from their bounds.
 */
#include "metagame/config/ads/InstantMoneyConfiguration.h"

#include "base/random/RandomServiceProvider.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"

namespace rooftop {

float InstantMoneyConfiguration::GetNextCooldownTime() const
{
	// The lower bound goes first; CheckAds demands that it not exceed the upper one. Bounds of 30
	// and 60 give a time in between.
	return RandomServiceProvider::GetDefault()->Range(Config().MinCooldownTime, Config().MaxCooldownTime);
}

const InstantMoneyConfig& InstantMoneyConfiguration::Config() const
{
	return Need(_provider.Get().InstantMoney, "InstantMoney");
}

} // namespace rooftop
