#include "metagame/config/settings/ForceUpdateConfig.h"

#include "base/Version.h"

namespace rooftop {

DESCRIBE(ForceUpdateConfig, IsActive, CampaignLevelRequired, RequiredUpdateVersion, CooldownHours, CanSkip)

void ForceUpdateConfig::Check() const
{
	if (!RequiredUpdateVersion.IsMissing())
		Version::Parse(RequiredUpdateVersion.View());
}

} // namespace rooftop
