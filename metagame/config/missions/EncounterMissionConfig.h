#pragma once

#include "base/Describe.h"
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
	float EncounterSkipDistance = 0;          // an offer ends when the player is so far away
	float EncounterSkipTime = 0;              // or after so long
	float EncounterFailDistance = 0;          // the same for one that was started
	float EncounterDestroyDistance = 0;       // what is left of one disappears out of sight
	int SpawnEncountersStartingFromLevel = 0; // of the campaign
	List<Owned<EncounterMissionSkipConfig>> SkipConfig;

	DESCRIBED(EncounterMissionConfig)
};

} // namespace rooftop
