/*
 * Opens the heroes' screen at the right hero and tab, then picks the gadget, skill or skin wanted
 * there. Callers name the item, its owner is looked up first, and the shared Show does the
 * opening. It returns the view model, in which ShowSkill and ShowAndTapSkin search for their cell.
 */
#include "app/windows/HeroesScreenGuide.h"

#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/config/skins/ICharacterSkinConfiguration.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/heroes/IViewGadgetSelectionProvider.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"

namespace rooftop {

std::shared_ptr<SkillsScreenViewModel> HeroesScreenGuide::Show(const CharacterId& hero, TabType tab)
{
	auto screen = _navigator.Show<SkillsScreenViewModel>();
	_selectedHero.SelectCharacter(hero);
	screen->SelectTab.Execute(tab);
	return screen;
}

void HeroesScreenGuide::ShowHero(const CharacterId& hero) { Show(hero, TabType::Details); }

void HeroesScreenGuide::ShowGadget(const GadgetId& gadget)
{
	const auto owner = _heroes.Find(gadget);
	// Checked before Show, so without an owner the player stays on his present screen.
	if (!owner)
		return;
	Show(owner->Id(), TabType::Gadgets);
	_selectedGadget.SelectGadget(gadget);
}

void HeroesScreenGuide::ShowSkill(const SkillId& skill)
{
	const std::optional<CharacterId> owner = _skills.TryGetOwnerId(skill);
	if (!owner)
		return;
	const auto screen = Show(*owner, TabType::Skills);
	// The return leaves both loops at the first match. If no cell matches, the screen stays open
	// on the skills tab with nothing executed.
	for (const auto& row : screen->CharacterSkillTreeViewModel.Skills)
		for (const std::shared_ptr<SkillViewModel>& cell : row)
			if (cell->SkillId.Value() == skill)
				return cell->Select.Execute(cell->View.Value());
}

void HeroesScreenGuide::ShowSkin(const CharacterSkinId& skin) { Show(_skins.GetCharacter(skin), TabType::Skins); }

void HeroesScreenGuide::ShowAndTapSkin(const CharacterSkinId& skin)
{
	const auto screen = Show(_skins.GetCharacter(skin), TabType::Skins);
	for (const std::shared_ptr<SkinCellViewModel>& cell : screen->SkinsSelectViewModel.Skins)
		if (cell->SkinId.Value() == skin)
			return cell->TryGetSkin.Execute(*cell);
}

} // namespace rooftop
