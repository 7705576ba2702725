/*
 * Holds a centre and a radius, and tests points against them.
 */
#pragma once

#include "base/maths/Vector3.h"

namespace rooftop {

class Sphere
{
public:
	Sphere(const Vector3& center, float radius) : _center(center), _radius(radius) {}

	const Vector3& Center() const { return _center; }
	float Radius() const { return _radius; }

	// The surface belongs to the sphere; a negative radius contains nothing.
	bool Contains(const Vector3& point) const { return Distance(_center, point) <= _radius; }

private:
	Vector3 _center;
	float _radius;
};

} // namespace rooftop
