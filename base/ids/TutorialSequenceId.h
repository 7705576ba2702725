/*
 * Names tutorial sequences by text, with a constant for each sequence listed here. The type adds
 * no behaviour to its base; it keeps sequence ids apart from other kinds of id.
 */
#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A sequence of tutorial steps.
struct TutorialSequenceId : Id<TutorialSequenceId>
{
	using Id::Id;

	// Only declared here, since a type can't hold complete objects of itself before its body ends.
	// A new constant needs a definition below as well.
	static const TutorialSequenceId BattlePass, ChinatownProgression, DistrictProgression, SkinUnlocked,
		SelectCharacter, SelectCharacterAlternative, GadgetEquip, GadgetLevelUp, SkillLevelUp,
		BlockingSkillLevelUp, AirComboSkill, WebSwingingSkill, ChaseZipSkill;
};

inline const TutorialSequenceId
	TutorialSequenceId::BattlePass("BattlePass"),
	TutorialSequenceId::ChinatownProgression("ChinatownProgression"),
	TutorialSequenceId::DistrictProgression("DistrictProgression"),
	TutorialSequenceId::SkinUnlocked("SkinUnlocked"),
	TutorialSequenceId::SelectCharacter("SelectCharacter"),
	TutorialSequenceId::SelectCharacterAlternative("SelectCharacterAlternative"),
	TutorialSequenceId::GadgetEquip("GadgetEquip"),
	TutorialSequenceId::GadgetLevelUp("GadgetLevelUp"),
	TutorialSequenceId::SkillLevelUp("SkillLevelUp"),
	TutorialSequenceId::BlockingSkillLevelUp("BlockingSkillLevelUp"),
	TutorialSequenceId::AirComboSkill("AirComboSkill"),
	TutorialSequenceId::WebSwingingSkill("WebSwingingSkill"),
	TutorialSequenceId::ChaseZipSkill("ChaseZipSkill");

} // namespace rooftop
