/*
 * Describes which community links were visited and how often they were offered.
 */
#include "metagame/state/CommunityState.h"

namespace rooftop {

DESCRIBE(CommunityState, IsFacebookLinkVisited, IsInstagramLinkVisited, TotalShowCount)

} // namespace rooftop
