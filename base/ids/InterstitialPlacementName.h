/*
 * Defines the ids of interstitial placements and a constant for each place that code names. A
 * constant's text, not its member name, is what it is compared, hashed and written out by.
 */
#pragma once

#include "base/ids/Id.h"

namespace rooftop {

// A place in the game where an interstitial ad may be shown. Saved counters and analytics know the texts.
struct InterstitialPlacementName : Id<InterstitialPlacementName>
{
	using Id::Id;

	static const InterstitialPlacementName CheatMenu, AfterLevel, AfterEncounter, AfterSideMission,
		AfterEventMission, AfterCampMission, AfterPortalMission, OnBattleScreenReturn, OnFreePlayLanding,
		Inactive, EveryTimeInterval, AfterArena, HeroSenseButtonClick, OnStart, EncounterSkipped;
};

// Six texts differ from their member names: the places after an encounter, a side, event, camp or
// portal mission and an arena begin with "AfterLevel_". So an id made from "AfterEncounter"
// doesn't equal `AfterEncounter`, whose text is "AfterLevel_Encounter". Members can be renamed
// freely, but a changed text no longer matches counters saved under the old one.
inline const InterstitialPlacementName
	InterstitialPlacementName::CheatMenu("CheatMenu"),
	InterstitialPlacementName::AfterLevel("AfterLevel"),
	InterstitialPlacementName::AfterEncounter("AfterLevel_Encounter"),
	InterstitialPlacementName::AfterSideMission("AfterLevel_SideMission"),
	InterstitialPlacementName::AfterEventMission("AfterLevel_EventMission"),
	InterstitialPlacementName::AfterCampMission("AfterLevel_Camp"),
	InterstitialPlacementName::AfterPortalMission("AfterLevel_Portal"),
	InterstitialPlacementName::OnBattleScreenReturn("OnBattleScreenReturn"),
	InterstitialPlacementName::OnFreePlayLanding("OnFreePlayLanding"),
	InterstitialPlacementName::Inactive("Inactive"),
	InterstitialPlacementName::EveryTimeInterval("EveryTimeInterval"),
	InterstitialPlacementName::AfterArena("AfterLevel_Arena"),
	InterstitialPlacementName::HeroSenseButtonClick("HeroSenseButtonClick"),
	InterstitialPlacementName::OnStart("OnStart"),
	InterstitialPlacementName::EncounterSkipped("EncounterSkipped");

} // namespace rooftop
