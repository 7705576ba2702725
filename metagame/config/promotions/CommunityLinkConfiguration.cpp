/*
 * Resolves the two parts that may be absent from the config, the section itself and its reward,
 * through Need, which gets their names.
 */
#include "metagame/config/promotions/CommunityLinkConfiguration.h"

#include "metagame/config/GameConfig.h"
#include "metagame/config/IGameConfigProvider.h"
#include "metagame/config/Lookup.h"
#include "metagame/contents/ResourceContent.h"

namespace rooftop {

const ResourceContent& CommunityLinkConfiguration::Reward() const
{
	return Need(Config().Reward, "Reward");
}

// All getters come through here, so a missing section is handled in one place.
const CommunityLinkConfig& CommunityLinkConfiguration::Config() const
{
	return Need(_provider.Get().CommunityLink, "CommunityLink");
}

} // namespace rooftop
