/*
 * Lists the one member that describes the token transfer record.
 */
#include "metagame/config/enemies/TokenTransferConfig.h"

namespace rooftop {

DESCRIBE(TokenTransferConfig, TokenTransferCost)

} // namespace rooftop
