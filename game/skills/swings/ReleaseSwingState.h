#pragma once

#include "base/maths/Vector3.h"
#include "game/skills/active/SkillStateMachine.h"
#include "game/units/UnitChanges.h"

namespace rooftop {

struct WebSwingingSkillModel;

// Lets go of a web at an angle of the swing, and flies off: the unit falls while it plays the animation for that angle, if
// there is one.
class ReleaseSwingState : public BaseSkillState
{
public:
	// `velocity` is the unit's velocity in the swing.
	ReleaseSwingState(IUnit& unit, const WebSwingingSkillModel& swing, float angle, const Vector3& velocity)
		: BaseSkillState(unit), _swing(swing), _angle(angle), _velocity(velocity) {}

	Flow<> Play() override;
	void Exit() override { _falling.TakeBack(); }

private:
	const WebSwingingSkillModel& _swing;
	const float _angle;
	const Vector3 _velocity;
	UnitChanges _falling;
};

} // namespace rooftop
