#pragma once

#include "engine/physics/Collider.h"

namespace rooftop {

// Stays round where its object is stretched: the largest scale counts.
class SphereCollider : public Collider
{
public:
	LiveValue<Vector3> Center{*this, Vector3::Zero};
	LiveValue<float> Radius{*this, 0.5f};

	DESCRIBED(SphereCollider)

protected:
	Volume Fill(const Placement& world) override;
};

} // namespace rooftop
