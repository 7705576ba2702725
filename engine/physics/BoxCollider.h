/*
 * Describes a box by center and size in the collider's own space; Fill applies the placement.
 */
#pragma once

#include "engine/physics/Collider.h"

namespace rooftop {

class BoxCollider : public Collider
{
public:
	LiveValue<Vector3> Center{*this, Vector3::Zero};
	LiveValue<Vector3> Size{*this, Vector3::One};

	DESCRIBED(BoxCollider)

protected:
	Volume Fill(const Placement& world) override;
};

} // namespace rooftop
