/*
 * Turns a skill's combo sequence into view models, one for each step and in the same order, with
 * the icon taken from the asset database.
 */
#include "app/windows/SkillCombos.h"

#include "game/core/IAssetDatabase.h"
#include "metagame/core/SkillComboItemData.h"
#include "metagame/rules/skills/Skill.h"
#include "ui/heroes/SkillComboViewModel.h"

namespace rooftop {

std::vector<std::shared_ptr<SkillComboViewModel>> CombosOf(const Skill& skill, const IAssetDatabase& assets)
{
	std::vector<std::shared_ptr<SkillComboViewModel>> combos;
	for (const SkillComboItemData& step : skill.ComboSequence())
	{
		auto& combo = *combos.emplace_back(std::make_shared<SkillComboViewModel>());
		combo.TextType = NameOf(step.Type);
		combo.Icon = assets.GetSprite(step.IconId);
		combo.Count = step.Count;
		combo.UseCounter = step.UseCounter;
	}
	// The result is never empty: a sequence of zero steps gives one entry that has only
	// `IsPassive` set here.
	if (combos.empty())
		combos.emplace_back(std::make_shared<SkillComboViewModel>())->IsPassive = true;
	return combos;
}

} // namespace rooftop
