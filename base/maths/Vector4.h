#pragma once

namespace rooftop {

// Four numbers that shaders read together.
struct Vector4
{
	float x = 0;
	float y = 0;
	float z = 0;
	float w = 0;

	friend bool operator==(const Vector4&, const Vector4&) = default;
};

} // namespace rooftop
