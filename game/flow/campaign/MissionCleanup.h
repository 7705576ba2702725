#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICampaignMissionService;
class ICutsceneManager;
class ISideMissionService;
class IWindowProvider;

// Ends whatever the player is doing, neither won nor lost.
class MissionCleanup
{
public:
	MissionCleanup(ICampaignMissionService& campaign, ISideMissionService& sideMissions, ICutsceneManager& cutscenes,
		IWindowProvider& windows)
		: _campaign(campaign), _sideMissions(sideMissions), _cutscenes(cutscenes), _windows(windows) {}

	Flow<> Run();

private:
	ICampaignMissionService& _campaign;
	ISideMissionService& _sideMissions;
	ICutsceneManager& _cutscenes;
	IWindowProvider& _windows;
};

} // namespace rooftop
