#pragma once

#include "metagame/contents/IContent.h"
#include "metagame/contents/Rarity.h"

namespace rooftop {

// Camps of the syndicate in the streets. Distances are between the player and the camp.
struct DazuCampMissionConfig
{
	int CampaignLevelRequired = 0;
	float AcceptanceDistance = 0; // who comes so near has started the fight
	float AppearanceDistance = 0; // the camp is seen within it
	float FailDistance = 0;       // who goes farther gives the fight up
	float DetectionDistance = 0;  // the camp's indicator is seen within it
	float CheckIntervalSeconds = 0;
	Rarity SuitcaseRarity = Rarity::None;
	int SuitcasesCount = 0;
	Owned<IContent> Reward;       // dropped beside the suitcases, if it is cash
	int RewardCount = 0;          // how often it is dropped

	DESCRIBED(DazuCampMissionConfig)
};

} // namespace rooftop
