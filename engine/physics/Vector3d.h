/*
 * Gives colliders a vector of three doubles with the usual arithmetic. A `Vector3` turns into one
 * by itself, as nothing is lost, while the way back to floats must be asked for.
 */
#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

// A place or direction as colliders are measured: in double precision, so that answers stay right to less
// than a millimetre anywhere in the city.
struct Vector3d
{
	double x = 0;
	double y = 0;
	double z = 0;

	constexpr Vector3d() = default;
	constexpr Vector3d(double x, double y, double z) : x(x), y(y), z(z) {}
	constexpr Vector3d(const Vector3& vector) : x(vector.x), y(vector.y), z(vector.z) {}

	// Near 10000 neighbouring floats lie about 0.001 apart, so take differences in double
	// precision first and narrow afterwards.
	explicit constexpr operator Vector3() const
	{
		return {static_cast<float>(x), static_cast<float>(y), static_cast<float>(z)};
	}

	double Length() const { return std::sqrt(x * x + y * y + z * z); }

	// The result is complete before it is assigned, so adding a vector to itself works too.
	constexpr Vector3d& operator+=(const Vector3d& way) { return *this = {x + way.x, y + way.y, z + way.z}; }
	constexpr Vector3d& operator-=(const Vector3d& way) { return *this = {x - way.x, y - way.y, z - way.z}; }
	constexpr Vector3d& operator*=(double factor) { return *this = {x * factor, y * factor, z * factor}; }
};

constexpr Vector3d operator+(Vector3d left, const Vector3d& right) { return left += right; }
constexpr Vector3d operator-(Vector3d left, const Vector3d& right) { return left -= right; }
constexpr Vector3d operator-(const Vector3d& vector) { return {-vector.x, -vector.y, -vector.z}; }
constexpr Vector3d operator*(Vector3d vector, double factor) { return vector *= factor; }

constexpr double Dot(const Vector3d& left, const Vector3d& right)
{
	return left.x * right.x + left.y * right.y + left.z * right.z;
}

// The order counts: x with y gives z, y with x gives -z.
constexpr Vector3d Cross(const Vector3d& a, const Vector3d& b)
{
	return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}

} // namespace rooftop
