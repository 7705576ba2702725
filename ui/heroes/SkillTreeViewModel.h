#pragma once

#include "ui/heroes/SkillDetailsViewModel.h"

#include <vector>

namespace rooftop {

class SkillView;

// One skill of the tree.
struct SkillViewModel : ComponentViewModelBase
{
	Property<rooftop::SkillId> SkillId;
	Property<int> Level;
	Property<bool> IsSelected;
	Property<bool> IsObtained;
	Property<bool> IsUnlocked;
	Property<bool> IsMaxLevel;
	Property<bool> CanUpgradeSkill;
	std::vector<rooftop::SkillId> ChildrenSkills; // that it unlocks
	rooftop::SkillIconViewModel SkillIconViewModel;
	NotifyCommand<Ref<SkillView>> Select;
	Property<Ref<SceneObject>> ViewObject;        // set by the view, as is the next one
	Property<Ref<SkillView>> View;

	SHOWN_WITH(ComponentViewModelBase, Level, IsSelected, IsMaxLevel, (CanUpgradeSkill, SkillUpgradeIndicator))
};

// The skills of a hero or of a gadget.
struct SkillTreeViewModel : ComponentViewModelBase
{
	std::vector<std::vector<std::shared_ptr<SkillViewModel>>> Skills; // row by row
	NotifyCommand<std::string> UpdateSkillTree;                       // of the owner with this id
	rooftop::SkillDetailsViewModel SkillDetailsViewModel;
	NotifyCommand<SkillId> SelectSkillSlot;
	ActionCommand HideSkillDetails;
	ActionCommand ShowSkillDetails;

	SHOWN_WITH(ComponentViewModelBase, UpdateSkillTree, HideSkillDetails, ShowSkillDetails)
};

} // namespace rooftop
