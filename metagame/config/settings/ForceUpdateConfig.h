#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Asks players of old versions to update. An asset of its own, since it also reaches versions that understand
// nothing else of a new configuration.
struct ForceUpdateConfig
{
	bool IsActive = false;
	int CampaignLevelRequired = 0; // side missions count too
	Text RequiredUpdateVersion;    // without one nobody is asked; read only while the rule is active
	float CooldownHours = 0;       // until a player who skipped it is asked again
	bool CanSkip = false;

	DESCRIBED(ForceUpdateConfig)
};

} // namespace rooftop
