/*
 * Describes the battle pass content, which lists no fields.
 */
#include "metagame/contents/BattlePassContent.h"

namespace rooftop {

DESCRIBE(BattlePassContent)

} // namespace rooftop
