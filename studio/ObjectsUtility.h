#pragma once

#include "base/Ref.h"

namespace rooftop {

class ObjectsUtility
{
public:
	// Whether a reference was set, be its object destroyed or not. Nearly everyone wants to know `if (object)` instead.
	static bool Exist(const AnyRef& object) { return object.IsSet(); }
};

} // namespace rooftop
