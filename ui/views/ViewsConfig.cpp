/*
 * Describes the four lists of templates by their member names.
 */
#include "ui/views/ViewsConfig.h"

#include "ui/core/ViewBase.h"

namespace rooftop {

DESCRIBE(ViewsConfig, Screens, Popups, Notifications, Components)

} // namespace rooftop
