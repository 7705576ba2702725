/*
 * Describes the ground component with its area's name for records.
 */
#include "engine/navigation/NavigationGround.h"

namespace rooftop {

DESCRIBE_DERIVED(NavigationGround, Component, Area)

} // namespace rooftop
