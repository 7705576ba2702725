#pragma once

#include "base/Ref.h"

namespace rooftop {

class ObjectsUtility
{
public:
	// Whether a reference was set, even if its object is destroyed by now. Nearly always `if (object)` is the better question.
	static bool Exist(const AnyRef& object) { return object.IsSet(); }
};

} // namespace rooftop
