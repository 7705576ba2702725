#pragma once

#include "base/maths/Color.h"
#include "base/maths/Vector2.h"
#include "base/maths/Vector4.h"
#include "base/records/Describe.h"
#include "engine/rendering/ShaderProperty.h"

namespace rooftop {

// How a surface is drawn: a shader and its values. Whoever wants to change an authored one makes a copy, or
// changes it for all who share it: `Live(material).Colors[Tint] = red`.
struct Material
{
	std::string Shader;
	Map<ShaderProperty, float> Floats;
	Map<ShaderProperty, Color> Colors;
	Map<ShaderProperty, Vector4> Vectors;
	Map<ShaderProperty, Vector2> TextureOffsets;

	DESCRIBED(Material)
};

} // namespace rooftop
