#pragma once

#include "base/ids/SpriteAssetId.h"
#include "ui/battle/input/SkillCooldownType.h"
#include "ui/core/ComponentViewModelBase.h"

#include <string>

namespace rooftop {

// The mark on a skill that another skill improves.
struct SkillImprovementViewModel : ComponentViewModelBase
{
	Property<bool> IsActive; // whether the other skill is ready
	std::string SkillFamily;
	SpriteAssetId Icon;

	SHOWN_WITH(ComponentViewModelBase, IsActive)
};

// One skill button. There is one for each family of skills, so tables of buttons go by the family.
struct SkillInputViewModel : ComponentViewModelBase
{
	Property<std::shared_ptr<SkillImprovementViewModel>> ImprovementModel;
	Property<SkillCooldownType> CooldownType;
	Property<std::string> SkillFamily;         // also the name of the input action
	Property<SpriteAssetId> Icon;
	Property<bool> IsActive;                   // the skill can be used now
	Property<bool> IsActiveCooldown;
	Property<bool> IsVisible;
	Property<bool> IsEnabled = true;           // it answers touches

	NotifyCommand<float, float> SetCooldown;   // progress, duration
	NotifyCommand<float, float> SetCharges;    // progress, most charges
	NotifyCommand<float> SetFillProgress;
	NotifyCommand<float, float> SetStartData;  // charges now, most charges
	NotifyCommand<std::string> Press;          // the family, in every frame while it is held
	NotifyCommand<std::string> Release;        // the family

	// The panel comes before what it shows.
	SHOWN_WITH(ComponentViewModelBase, ImprovementModel, CooldownType, SkillFamily, Icon, IsActive, IsActiveCooldown,
		IsVisible, IsEnabled, SetCooldown, SetCharges, SetStartData, SetFillProgress)
};

} // namespace rooftop
