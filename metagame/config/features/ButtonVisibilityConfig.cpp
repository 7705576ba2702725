/*
 * Lists by name the members that describe a button's visibility rule.
 */
#include "metagame/config/features/ButtonVisibilityConfig.h"

namespace rooftop {

DESCRIBE(ButtonVisibilityConfig, CampaignLevelRequired, ButtonFamily)

} // namespace rooftop
