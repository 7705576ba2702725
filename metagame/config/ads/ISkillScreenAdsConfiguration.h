/*
 * Read-only access to the cooldown of the skill screen's ads.
 */
#pragma once

namespace rooftop {

class ISkillScreenAdsConfiguration
{
public:
	virtual ~ISkillScreenAdsConfiguration() = default;

	virtual int CooldownMinutes() const = 0;
};

} // namespace rooftop
