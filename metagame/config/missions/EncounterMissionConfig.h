#pragma once

#include "base/records/Describe.h"
#include "metagame/core/MissionType.h"

namespace rooftop {

// Encounters give way to a campaign mission of this type that begins so near.
struct EncounterMissionSkipConfig
{
	MissionType CampaignMissionType = MissionType::Fight;
	float DistanceToCampaignMissionPoint = 0;

	DESCRIBED(EncounterMissionSkipConfig)
};

// Fights that are offered in the streets. Distances are those from the player, times are seconds.
struct EncounterMissionConfig
{
	float NewEncounterTimer = 0;              // of free roaming, until the next one is offered
	float EncounterAcceptanceDistance = 0;    // who comes so near has started it
	float MinEncounterAppearanceDistance = 0;
	float MaxEncounterAppearanceDistance = 0;
	float EncounterSkipDistance = 0;          // an offer ends at this distance
	float EncounterSkipTime = 0;              // and after this time
	float EncounterFailDistance = 0;          // who goes farther gives the fight up
	float EncounterDestroyDistance = 0;       // what is left of a finished one is removed
	int SpawnEncountersStartingFromLevel = 0; // of the campaign
	List<Owned<EncounterMissionSkipConfig>> SkipConfig;

	DESCRIBED(EncounterMissionConfig)
};

} // namespace rooftop
