#pragma once

#include "metagame/core/MissionType.h"

namespace rooftop {

class IEncounterMissionConfiguration
{
public:
	virtual ~IEncounterMissionConfiguration() = default;

	virtual float NewEncounterTimer() const = 0;
	virtual float EncounterSkipTime() const = 0;
	virtual float EncounterAcceptanceDistance() const = 0;
	virtual float MinEncounterAppearanceDistance() const = 0;
	virtual float MaxEncounterAppearanceDistance() const = 0;
	virtual float EncounterSkipDistance() const = 0;
	virtual float EncounterFailDistance() const = 0;
	virtual float EncounterDestroyDistance() const = 0;
	virtual int SpawnEncountersStartingFromLevel() const = 0;

	// Whether encounters give way to a campaign mission of this type.
	virtual bool CanSkipForCampaignMission(MissionType missionType) const = 0;

	// How near such a mission must begin; -1 if encounters don't give way to it.
	virtual float GetDistanceToCampaignMissionForSkip(MissionType missionType) const = 0;
};

} // namespace rooftop
