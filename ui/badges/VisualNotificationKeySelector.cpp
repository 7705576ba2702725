/*
 * Describes the selector by its one field, Value.
 */
#include "ui/badges/VisualNotificationKeySelector.h"

namespace rooftop {

DESCRIBE(VisualNotificationKeySelector, Value)

} // namespace rooftop
