/*
 * Describes which hero was promoted at which campaign level.
 */
#include "metagame/state/PromoCharactersState.h"

namespace rooftop {

DESCRIBE(PromoCharactersState, ShowLog)

} // namespace rooftop
