#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// The moments at which actions wait to be run, such as an offer that is shown once the player is in.
enum class TriggerableActionTriggerType
{
	Login,
	OffersReady,
	GameLoaded,
	AdsInitialized,
	CampaignMissionStart,
	CampaignMissionComplete,
	EncounterMissionComplete,
	SideMissionComplete,
	SideMissionFail,
	CampMissionComplete,
	PortalMissionComplete,
	ScreenChange,
	ArenaMissionComplete,
	ArenaMissionFail,
	ArenaMissionBeforeComplete,
	EventMissionComplete,
	CampaignMissionFail,
};
ENUM(TriggerableActionTriggerType, Login, OffersReady, GameLoaded, AdsInitialized, CampaignMissionStart,
	CampaignMissionComplete, EncounterMissionComplete, SideMissionComplete, SideMissionFail, CampMissionComplete,
	PortalMissionComplete, ScreenChange, ArenaMissionComplete, ArenaMissionFail, ArenaMissionBeforeComplete,
	EventMissionComplete, CampaignMissionFail)

} // namespace rooftop
