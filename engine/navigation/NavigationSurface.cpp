/*
 * Announces a surface to the current navigation when it is enabled, and takes it back when it is
 * disabled.
 */
#include "engine/navigation/NavigationSurface.h"

#include "engine/navigation/Navigation.h"
#include "engine/navigation/NavigationMesh.h"

namespace rooftop {

DESCRIBE_DERIVED(NavigationSurface, Component, Mesh)

void NavigationSurface::WhenEnabled() { Navigation::Current().Add(*this); }
void NavigationSurface::WhenDisabled() { Navigation::Current().Remove(*this); }

} // namespace rooftop
