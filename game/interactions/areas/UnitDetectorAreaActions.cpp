/*
 * Tries actions on a unit and reports whether any of them began. A list of actions is an action
 * itself, so lists can be nested and the inner result decides whether the outer list goes on. The
 * skill action checks its condition first and then works through the active skills of the unit's
 * combat manager. `TryStart` is const throughout: what changes is the unit, not the action.
 */
#include "game/interactions/areas/UnitDetectorAreaActions.h"

#include "engine/assets/ContentRule.h"
#include "game/combat/ICombatManager.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillModel.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitCondition.h"

namespace rooftop {

DESCRIBE_INTERFACE(IUnitDetectorAreaAction)
DESCRIBE(UnitDetectorAreaActions, TryStartAll, Actions)

bool UnitDetectorAreaActions::TryStart(IUnit& unit) const
{
	bool hasStarted = false;
	for (const Owned<IUnitDetectorAreaAction>& action : Actions)
	{
		// With results false, true, false, the third action isn't tried unless TryStartAll is set.
		// If it is, all three are tried and the answer is still true, since a later false can't
		// undo it.
		hasStarted |= action->TryStart(unit);
		if (hasStarted && !TryStartAll)
			break;
	}
	return hasStarted;
}

// The unit uses a skill, which it keeps if it never had it. It counts as begun also where the skill can't begin.
struct UnitDetectorAreaSkillAction final : IUnitDetectorAreaAction
{
	Owned<IUnitCondition> LaunchCondition;
	bool StopAllSkills = false;
	std::shared_ptr<const ActiveSkillModel> SkillModel;

	bool TryStart(IUnit& unit) const override
	{
		// The only way to answer false here, which lets a surrounding list try its next action.
		if (!LaunchCondition->IsPassed(unit))
			return false;
		IActiveSkillsManager& skills = unit.CombatManager().ActiveSkills();
		// The interruption comes before the skill is used, or it would stop the very skill that
		// this action starts.
		if (StopAllSkills)
			skills.InterruptAll();
		IActiveSkill& skill = skills.Add(SkillModel);
		// A skill that is still running isn't used a second time, yet the action counts as begun.
		if (skill.Status() != SkillStatus::Running)
			skill.Use(ButtonState::None, {});
		return true;
	}

	DESCRIBED(UnitDetectorAreaSkillAction)
};
DESCRIBE(UnitDetectorAreaSkillAction, LaunchCondition, StopAllSkills, SkillModel)
RULE(UnitDetectorAreaSkillAction, LaunchCondition, Needed())
RULE(UnitDetectorAreaSkillAction, SkillModel, Needed())

} // namespace rooftop
