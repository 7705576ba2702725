#pragma once

#include "engine/scene/Component.h"

namespace rooftop {

// Something of a window that has parts of its own. Where a template doesn't name them, they are those of the same name
// below it; a missing one is told when the content is loaded.
class ViewPart : public Component
{
	DESCRIBED(ViewPart)
};

} // namespace rooftop
