/*
 * Answers questions about the player's current choices in the interface. Some conditions get the
 * selected id from a selection provider, while others look into the view models that
 * IWindowModelsFactory or IScreenProvider hands out. Nothing is kept between calls, so each answer
 * reflects the selection at the time of the check.
 */
#include "game/interactions/rules/Rule.h"
#include "game/interactions/rules/Rules.h"
#include "metagame/config/conditions/ConditionConfigs.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/heroes/IViewGadgetSelectionProvider.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IScreenProvider.h"
#include "ui/navigation/IWindowModelsFactory.h"
#include "ui/progress/DistrictProgressionViewModel.h"

#include <algorithm>

// What is selected on the screens of heroes and of districts.

namespace rooftop {

static bool CharacterSelectedCondition(
	const CharacterSelectedConditionConfig& asked, const IViewCharacterSelectionProvider& selection)
{
	return selection.SelectedCharacterId() == asked.CharacterId;
}

static bool CharacterSlotIndexSelectedCondition(const CharacterSlotIndexSelectedConditionConfig& asked,
	const IViewCharacterSelectionProvider& selection, const ICharacterProvider& heroes)
{
	// A slot is a position in the list of obtained heroes, counted from 0, so its meaning follows
	// the order of that list.
	const auto obtained = heroes.GetObtained();
	const auto selected = std::ranges::find(obtained, selection.SelectedCharacterId(), &Character::Id);
	const auto index = selected == obtained.end() ? -1 : selected - obtained.begin();
	// If the second obtained hero is selected, the index is 1, so SlotIndex 1 gives true, or false
	// with IsNonSelected. A selected hero who is not obtained has the index -1, which makes
	// IsNonSelected true for every real slot.
	return (index == asked.SlotIndex) != asked.IsNonSelected;
}

static bool SelectedCharacterSlotObtainedCondition(const SelectedCharacterSlotObtainedConditionConfig&,
	IWindowModelsFactory& windows, const IViewCharacterSelectionProvider& selection)
{
	const auto screen = windows.Build<SkillsScreenViewModel>(true);
	// Both tests must hold for the same button, so another hero's Obtain button does not count.
	return std::ranges::any_of(screen->CharacterSelectViewModel.Characters, [&](const auto& button) {
		return button->CharacterId.Value() == selection.SelectedCharacterId()
			&& button->ButtonType.Value() == CharacterSelectButtonType::Obtain;
	});
}

// The first selected skill wins, row by row, and null means that none is selected. The tree keeps
// ownership, so the result must not outlive it.
static const SkillViewModel* FindSelectedSkill(const SkillTreeViewModel& tree)
{
	for (const auto& row : tree.Skills)
		for (const auto& skill : row)
			if (skill->IsSelected.Value())
				return skill.get();
	return nullptr;
}

static bool SkillSlotSelectedCondition(const SkillSlotSelectedConditionConfig& asked, IWindowModelsFactory& windows)
{
	const auto screen = windows.Build<SkillsScreenViewModel>(true);
	const auto isSelectedIn = [&asked](const SkillTreeViewModel& tree) {
		const SkillViewModel* selected = FindSelectedSkill(tree);
		return selected && selected->SkillId.Value() == asked.SkillId;
	};
	// The hero's tree and the gadget's tree may each have a selected skill, and a match in either
	// is enough.
	return isSelectedIn(screen->CharacterSkillTreeViewModel)
		|| isSelectedIn(screen->GadgetSelectViewModel.GadgetUpgradeViewModel.SkillTreeViewModel);
}

static bool GadgetSlotSelectedCondition(
	const GadgetSlotSelectedConditionConfig& asked, const IViewGadgetSelectionProvider& selection)
{
	return selection.SelectedGadgetId() == asked.GadgetId;
}

static bool DistrictProgressionViewTypeCondition(
	const DistrictProgressionViewTypeConditionConfig& asked, IScreenProvider& screens)
{
	return screens.GetModel<DistrictProgressionViewModel>()->SelectedDistrictId.Value() == asked.DistrictId;
}

void AddScreenConditions(Container& container)
{
	// Each function here needs a record type of its own, since ConditionService keeps one
	// condition for each type.
	AddRules<CharacterSelectedCondition, CharacterSlotIndexSelectedCondition, SelectedCharacterSlotObtainedCondition,
		SkillSlotSelectedCondition, GadgetSlotSelectedCondition, DistrictProgressionViewTypeCondition>(container);
}

} // namespace rooftop
