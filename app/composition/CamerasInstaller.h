#pragma once

namespace rooftop {

class Container;

// Binds who shows the world to the player, and how he turns that.
void BindCameras(Container& container);

} // namespace rooftop
