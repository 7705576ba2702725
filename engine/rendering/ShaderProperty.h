#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// What a shader calls one of its values: "_EffectVisibility".
struct ShaderProperty : Id<ShaderProperty>
{
	using Id::Id;
};

} // namespace rooftop
