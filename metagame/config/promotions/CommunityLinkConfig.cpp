/*
 * Registers the link's settings, with the full ResourceContent that the header merely declares.
 */
#include "metagame/config/promotions/CommunityLinkConfig.h"

#include "metagame/contents/ResourceContent.h"

namespace rooftop {

DESCRIBE(CommunityLinkConfig, ActivationLevel, DailyLoginToShow, ShowLimit, Reward)

} // namespace rooftop
