#pragma once

#include "engine/physics/Collider.h"

namespace rooftop {

// Stands along its object's y axis. The height holds both round ends, so that a low one is a sphere.
class CapsuleCollider : public Collider
{
public:
	LiveValue<Vector3> Center{*this, Vector3::Zero};
	LiveValue<float> Radius{*this, 0.5f};
	LiveValue<float> Height{*this, 2};

	DESCRIBED(CapsuleCollider)

protected:
	Volume Fill(const Placement& world) override;
};

} // namespace rooftop
