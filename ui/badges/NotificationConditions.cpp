/*
 * Describes NotificationConditions without fields, as it has only static functions.
 */
#include "ui/badges/NotificationConditions.h"

namespace rooftop {

DESCRIBE(NotificationConditions)

} // namespace rooftop
