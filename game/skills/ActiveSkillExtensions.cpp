/*
 * Tells whether a running skill moves its unit, and lets flows start a skill and wait for its end,
 * or make one yield to another. The waits look at the status once a frame.
 */
#include "game/skills/ActiveSkillExtensions.h"

#include "engine/flow/Waits.h"
#include "game/combat/ICombatManager.h"
#include "game/movement/ButtonState.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/SkillParameters.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

bool IsMovedBySkill(const IUnit& unit)
{
	return unit.CombatManager().ActiveSkills().HasRunningSkill() && !IsFreeDuringSkill(unit);
}

bool IsFreeDuringSkill(const IUnit& unit)
{
	const IActiveSkill* skill = unit.CombatManager().ActiveSkills().RunningSkill();
	// Without a running skill this is false, and so is `IsMovedBySkill`: the two aren't opposites.
	return skill && (skill->AllowRun() || unit.State().Attributes().Has(UnitAttribute::ForceMoving));
}

Flow<> WaitUntilCompleteSkill(Ref<IActiveSkill> skill)
{
	while (skill && skill->Status() == SkillStatus::Running)
		co_await NextFrame();
}

Flow<bool> UseUntilComplete(Ref<IActiveSkill> skill)
{
	skill->Use(ButtonState::None, {});
	co_await WaitUntilCompleteSkill(skill);
	// The skill may have gone during the wait, which counts as failure.
	co_return skill && skill->Status() == SkillStatus::Success;
}

Subscription GiveWay(IActiveSkill& running, IActiveSkill& next)
{
	// Holds a `Ref`, because `running` may be gone before `next` starts.
	return next.OnSetStatus().Subscribe([skill = Ref<IActiveSkill>(running)](SkillStatus status) {
		if (status == SkillStatus::Running && skill)
			skill->Interrupt();
	});
}

} // namespace rooftop
