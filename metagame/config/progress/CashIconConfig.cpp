/*
 * Names the fields that make up one cash icon entry.
 */
#include "metagame/config/progress/CashIconConfig.h"

namespace rooftop {

DESCRIBE(CashIconConfig, MinAmount, IconId)

} // namespace rooftop
