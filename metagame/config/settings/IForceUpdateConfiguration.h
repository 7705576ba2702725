/*
 * Describes the update rule to code that needn't know its record, with the version and the
 * cooldown already converted from text and hours.
 */
#pragma once

#include "base/Version.h"
#include "base/time/Duration.h"

namespace rooftop {

class IForceUpdateConfiguration
{
public:
	virtual ~IForceUpdateConfiguration() = default;

	virtual bool IsActive() const = 0;
	virtual int CampaignLevelRequired() const = 0;
	virtual Version RequiredUpdateVersion() const = 0; // a FormatException if it is none
	virtual Duration Cooldown() const = 0;
	virtual bool CanSkip() const = 0;
};

} // namespace rooftop
