#pragma once

#include "base/maths/Vector3.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

// Carries a unit along with what it stands on, such as a car's roof.
class PositionOnSurfaceController final : public UnitComponent
{
public:
	float MaxMoveSpeed = 2; // metres a second; a unit that falls behind catches up

	void WhenEnabled() override { Unit(); } // finds and keeps the unit, since it may leave during its first frame
	void Update() override;

	DESCRIBED(PositionOnSurfaceController)

private:
	bool CanCarry(const SceneObject& surface) const;

	Ref<SceneObject> _surface;
	Vector3 _surfacePosition; // in the last frame
	Vector3 _missing;         // how far the unit still has to be moved, also if it steps onto another surface
};

} // namespace rooftop
