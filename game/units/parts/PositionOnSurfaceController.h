#pragma once

#include "base/maths/Vector3.h"
#include "game/units/UnitComponent.h"

namespace rooftop {

// Carries a unit along with what it stands on, such as a car's roof.
class PositionOnSurfaceController final : public UnitComponent
{
public:
	float MaxMoveSpeed = 2; // metres a second; it catches up afterwards

	void WhenEnabled() override { Unit(); } // who is sent away in his first frame can't be found in it any more
	void Update() override;

	DESCRIBED(PositionOnSurfaceController)

private:
	bool CanCarry(const SceneObject& surface) const;

	Ref<SceneObject> _surface;
	Vector3 _surfacePosition; // in the last frame
	Vector3 _missing;         // how far the unit still has to go, also on the next one
};

} // namespace rooftop
