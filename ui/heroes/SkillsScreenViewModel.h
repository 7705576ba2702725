#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Describe.h"
#include "ui/core/ScreenViewModelBase.h"
#include "ui/heroes/CharacterSelectViewModel.h"
#include "ui/heroes/GadgetSelectViewModel.h"
#include "ui/heroes/PreviewCharacterViewModel.h"
#include "ui/heroes/SkillTreeViewModel.h"
#include "ui/heroes/SkinsSelectViewModel.h"

namespace rooftop {

// The tabs of the heroes' screen.
enum class TabType
{
	Details = 0,
	Skills = 1,
	Gadgets = 2,
	Skins = 3,
};
ENUM(TabType, Details, Skills, Gadgets, Skins)

// The screen of the heroes with their skills, gadgets and skins.
struct SkillsScreenViewModel : ScreenViewModelBase
{
	ActionCommand Back;
	ActionCommand GadgetOpened;
	ActionCommand SkinOpened;
	NotifyCommand<bool, TabType> HasUpgrades; // whether this tab has a badge
	rooftop::PreviewCharacterViewModel PreviewCharacterViewModel;
	rooftop::CharacterSelectViewModel CharacterSelectViewModel;
	SkillTreeViewModel CharacterSkillTreeViewModel;
	rooftop::GadgetSelectViewModel GadgetSelectViewModel;
	rooftop::SkinsSelectViewModel SkinsSelectViewModel;
	Property<TabType> CurrentTabType;
	NotifyCommand<TabType> SelectTab;
	NotifyCommand<bool> EnableTab;            // locks or unlocks the tab of the gadgets
	NotifyCommand<CharacterId, bool> ShowUnlockLabel; // how to get this hero; whether there is a battle pass
	ActionCommand DisableUnlockLabels;

	SHOWN_WITH(ScreenViewModelBase, HasUpgrades, SelectTab, EnableTab, ShowUnlockLabel, DisableUnlockLabels)
};

} // namespace rooftop
