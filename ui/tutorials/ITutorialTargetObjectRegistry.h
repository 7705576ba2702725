#pragma once

#include "studio/scene/IGameObjectRegistry.h"

namespace rooftop {

// Knows what tutorials show, hide and move, under tags of their own.
class ITutorialTargetObjectRegistry : public IGameObjectRegistry
{};

} // namespace rooftop
