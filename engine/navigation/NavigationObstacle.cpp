/*
 * Lists an obstacle with the current navigation while it is enabled. The list holds plain
 * pointers, so disabling must remove them.
 */
#include "engine/navigation/NavigationObstacle.h"

#include "engine/navigation/Navigation.h"

namespace rooftop {

DESCRIBE_DERIVED(NavigationObstacle, Component, Center, Size)

void NavigationObstacle::WhenEnabled() { Navigation::Current()._obstacles.push_back(this); }
void NavigationObstacle::WhenDisabled() { std::erase(Navigation::Current()._obstacles, this); }

} // namespace rooftop
