/*
 * The dash lasts as long as its animation and covers ground at the run speed, with the run
 * animation blocked. The stick is looked at in each frame, so control can pass to the movement and
 * back within one dash.
 */
#include "game/skills/traversal/MovementDashSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IPassiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

DESCRIBE_DERIVED(MovementDashSkillModel, ActiveSkillModel, PassiveSkill, DashAnimation)
MAKES(MovementDashSkillModel, MovementDashSkill)

Flow<> MovementDashSkill::SkillSequence()
{
	if (_model.PassiveSkill)
		Unit().CombatManager().PassiveSkills().Add(_model.PassiveSkill);
	_changes.Apply(Unit(), UnitAttribute::BlockRunAnimation);
	const float duration = Unit().Animator().SetTrigger(_model.DashAnimation);
	co_await RunAhead(duration);
}

// Moves the unit while the player doesn't steer. When he does, the movement moves it.
Flow<> MovementDashSkill::RunAhead(float duration)
{
	for (float time = 0; time < duration;)
	{
		// At 6 metres a second, 0.5 s make about 3 metres; the same step counts the time and moves
		// the unit.
		const float step = FrameTime();
		time += step;
		if (Vector2Utility::IsZero(Unit().State().MoveDirection()))
			Unit().Body().Move(Unit().Body().Forward() * Unit().Movement().RunSpeed() * step);
		co_await NextFrame();
	}
}

} // namespace rooftop
