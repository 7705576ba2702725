/*
 * Defines the ids of rewarded placements and a constant for each place that code names. They are
 * `inline`, so each source file that includes this header shares the same constants.
 */
#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A place in the game where watching an ad is rewarded. Analytics receives the texts.
struct RewardedPlacementName : Id<RewardedPlacementName>
{
	using Id::Id;

	// A name added here needs its definition with a text below, or linking fails where it is used.
	static const RewardedPlacementName CheatMenu, StoreCase, DailyRewards, Skins, DistrictProgression,
		InstantMoney, HeroOpenSpeedUpHeroScreen, Skill, SkillEncounter, SkillSideMission, LocationLootbox,
		LocationGraffiti, CommonSuitcase, EpicSuitcase, LegendarySuitcase, HeroBoxOpen, DwarfOpen,
		TryPromoCharacter, TrySkill, Revive, HeroSkillOpen, HeroSkillOpenRuved, ShopSkin;
};

// Five texts differ from their member names: `DistrictProgression` is "Progression", and an
// underscore sets off the last part in `HeroOpenSpeedUpHeroScreen`, `SkillEncounter`,
// `SkillSideMission` and `HeroSkillOpenRuved`. The underscore has no meaning to the id:
// "Skill_Encounter" and "Skill" are simply two different names. Use the constant instead of
// spelling a text from the member name, since a wrong text makes a new id without an error.
inline const RewardedPlacementName
	RewardedPlacementName::CheatMenu("CheatMenu"),
	RewardedPlacementName::StoreCase("StoreCase"),
	RewardedPlacementName::DailyRewards("DailyRewards"),
	RewardedPlacementName::Skins("Skins"),
	RewardedPlacementName::DistrictProgression("Progression"),
	RewardedPlacementName::InstantMoney("InstantMoney"),
	RewardedPlacementName::HeroOpenSpeedUpHeroScreen("HeroOpenSpeedUp_HeroScreen"),
	RewardedPlacementName::Skill("Skill"),
	RewardedPlacementName::SkillEncounter("Skill_Encounter"),
	RewardedPlacementName::SkillSideMission("Skill_SideMission"),
	RewardedPlacementName::LocationLootbox("LocationLootbox"),
	RewardedPlacementName::LocationGraffiti("LocationGraffiti"),
	RewardedPlacementName::CommonSuitcase("CommonSuitcase"),
	RewardedPlacementName::EpicSuitcase("EpicSuitcase"),
	RewardedPlacementName::LegendarySuitcase("LegendarySuitcase"),
	RewardedPlacementName::HeroBoxOpen("HeroBoxOpen"),
	RewardedPlacementName::DwarfOpen("DwarfOpen"),
	RewardedPlacementName::TryPromoCharacter("TryPromoCharacter"),
	RewardedPlacementName::TrySkill("TrySkill"),
	RewardedPlacementName::Revive("Revive"),
	RewardedPlacementName::HeroSkillOpen("HeroSkillOpen"),
	RewardedPlacementName::HeroSkillOpenRuved("HeroSkillOpen_Ruved"),
	RewardedPlacementName::ShopSkin("ShopSkin");

} // namespace rooftop
