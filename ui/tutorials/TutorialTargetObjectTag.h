/*
 * Gives a fixed number to each thing in the menus that a lesson can point at.
 * TutorialTargetObjectView turns its tag into text and registers its object under that, so the
 * text form of a tag is the key for finding the object.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// What the lessons of the menus point at. Conditions name these too.
enum class TutorialTargetObjectTag
{
	// A tag that is initialized with {} has this value.
	None = 0,
	HeroesButton = 1,
	HeroLevelUpButton = 2,
	SkillLevelUpButton = 3,
	SkillSlot = 4,
	HeroesScreen = 5,
	SkillDetailsView = 6,
	MainScreen = 7,
	HeroSlot = 8,
	HeroesScreenBackButton = 9,
	HeroChangeSlot = 10,
	SkillView = 11,
	HeroSkillTree = 12,
	GadgetSkillTree = 13,
	GadgetDetailsView = 14,
	GadgetView = 15,
	GadgetSelectView = 16,
	GadgetUpgradeButton = 17,
	GadgetLevelUpButton = 18,
	GadgetSlot = 19,
	GadgetEquipButton = 20,
	SkinSelectView = 21,
	SkinView = 22,
	SkinScreen = 23,
	SkinSlot = 24,
	ProgressionButton = 25,
	ProgressionScreen = 26,
	ProgressionScreenBackButton = 27,
	ProgressionReward = 28,
	ProgressionHeaderButton = 29,
	HeroSpinnerChangeSlot = 30,
	BattlePassButton = 31,
	BattlePassScreen = 32,
	BattlePassReward = 33,
};
// The list repeats the enumerators above in their order, so a new one has to be entered in both
// places.
ENUM(TutorialTargetObjectTag, None, HeroesButton, HeroLevelUpButton, SkillLevelUpButton, SkillSlot, HeroesScreen,
	SkillDetailsView, MainScreen, HeroSlot, HeroesScreenBackButton, HeroChangeSlot, SkillView, HeroSkillTree,
	GadgetSkillTree, GadgetDetailsView, GadgetView, GadgetSelectView, GadgetUpgradeButton, GadgetLevelUpButton, GadgetSlot,
	GadgetEquipButton, SkinSelectView, SkinView, SkinScreen, SkinSlot, ProgressionButton, ProgressionScreen,
	ProgressionScreenBackButton, ProgressionReward, ProgressionHeaderButton, HeroSpinnerChangeSlot, BattlePassButton,
	BattlePassScreen, BattlePassReward)

} // namespace rooftop
