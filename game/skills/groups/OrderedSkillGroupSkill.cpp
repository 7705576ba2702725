/*
 * Hands its use over to the first skill in an ordered list that is available, then shares that
 * skill's fate. IsAvailable does the choosing and leaves the result in _availableSkill, so it must
 * be asked before OnUse. SkillSequence then waits for the chosen skill and succeeds only if that
 * one did.
 */
#include "game/skills/groups/OrderedSkillGroupSkill.h"

#include "game/combat/ICombatManager.h"
#include "game/skills/ActiveSkillExtensions.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "studio/config/IConfigProviderService.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(OrderedSkillGroupModel, ActiveSkillModel, OrderedSkillModels)
MAKES(OrderedSkillGroupModel, OrderedSkillGroupSkill)

bool OrderedSkillGroupSkill::IsAvailable(std::string_view family, ButtonState button)
{
	// Cleared first, so that a refusal doesn't leave the choice of an earlier question behind.
	_availableSkill = {};
	if (!AbstractActiveSkill::IsAvailable(family, button))
		return false;
	for (const auto& model : _model.OrderedSkillModels)
		if (IActiveSkill& skill = Unit().CombatManager().ActiveSkills().Get(*model); skill.IsAvailable(family, button))
		{
			_availableSkill = skill;
			return true;
		}
	return false;
}

bool OrderedSkillGroupSkill::HaveToSpendSkillEnergy() const
{
	// One free member makes the whole group free; an empty list counts as costing energy.
	return std::ranges::all_of(_model.OrderedSkillModels, &ActiveSkillModel::HaveToSpendSkillEnergy);
}

void OrderedSkillGroupSkill::OnUse(ButtonState button)
{
	if (!_availableSkill) // whoever starts it didn't ask
	{
		Interrupt();
		return;
	}
	_availableSkill->Use(button, {});
	StartSkillSequence();
}

Flow<> OrderedSkillGroupSkill::SkillSequence()
{
	// IsAvailable overwrites the field even while the group runs, so the wait needs its own
	// reference.
	const Ref<IActiveSkill> skill = _availableSkill; // others may ask meanwhile
	co_await WaitUntilCompleteSkill(skill);
	if (!skill || skill->Status() != SkillStatus::Success)
		Interrupt();
}

} // namespace rooftop
