/*
 * Declares a skill that runs through a combo's attacks in one sequence, and the model that holds
 * them. The skill isn't available while the list is empty, and it keeps one index that the
 * sequence writes and the event listener reads.
 */
#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"

namespace rooftop {

// A whole combo after a single press.
struct UltimateSkillModel final : ActiveSkillModel
{
	ComboModel Combo;

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(UltimateSkillModel)
};

class UltimateSkill final : public AbstractActiveSkill
{
public:
	UltimateSkill(IUnit& unit, const UltimateSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _attacks(model.Combo.Attacks), _breakPriority(model.BreakPriority) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	// Refers into the model, which must therefore outlive the skill.
	const List<DamageObject>& _attacks;
	const int _breakPriority;
	int _currentAttackIndex = 0;
};

} // namespace rooftop
