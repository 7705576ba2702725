/*
 * Declares a guide with one entry point for each kind of thing to be shown, all of them built on
 * the private Show. The guide remembers nothing between calls: the selection lives in the two
 * selection providers and in the screen's view model.
 */
#pragma once

#include <memory>

namespace rooftop {

class ICharacterProvider;
class ICharacterSkillConfiguration;
class ICharacterSkinConfiguration;
class IUINavigator;
class IViewCharacterSelectionProvider;
class IViewGadgetSelectionProvider;
enum class TabType;
// The ids are passed only by reference, so a declaration will do; callers include the id's own
// header.
struct CharacterId;
struct CharacterSkinId;
struct GadgetId;
struct SkillId;
struct SkillsScreenViewModel;

// Leads the player to something on the screen of his heroes. Nothing happens if no hero has it.
class HeroesScreenGuide
{
public:
	HeroesScreenGuide(IUINavigator& navigator, const ICharacterProvider& heroes,
		const ICharacterSkillConfiguration& skills, const ICharacterSkinConfiguration& skins,
		IViewCharacterSelectionProvider& selectedHero, IViewGadgetSelectionProvider& selectedGadget)
		: _navigator(navigator), _heroes(heroes), _skills(skills), _skins(skins), _selectedHero(selectedHero),
		  _selectedGadget(selectedGadget) {}

	void ShowHero(const CharacterId& hero);
	void ShowGadget(const GadgetId& gadget);
	void ShowSkill(const SkillId& skill);
	void ShowSkin(const CharacterSkinId& skin);
	// Executes the cell's TryGetSkin command, where ShowSkin stops at opening the tab.
	void ShowAndTapSkin(const CharacterSkinId& skin); // as if the player did

private:
	std::shared_ptr<SkillsScreenViewModel> Show(const CharacterId& hero, TabType tab);

	// Held by reference, so these services must outlive the guide.
	IUINavigator& _navigator;
	const ICharacterProvider& _heroes;
	const ICharacterSkillConfiguration& _skills;
	const ICharacterSkinConfiguration& _skins;
	IViewCharacterSelectionProvider& _selectedHero;
	IViewGadgetSelectionProvider& _selectedGadget;
};

} // namespace rooftop
