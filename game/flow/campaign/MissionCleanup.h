#pragma once

#include "engine/flow/Flow.h"

namespace rooftop {

class ICampaignMissionService;
class ICutsceneManager;
class ISideMissionLoopProvider;
class ISideMissionService;
class IWindowProvider;

// Makes room for the next mission.
class MissionCleanup
{
public:
	MissionCleanup(ICampaignMissionService& campaign, ISideMissionService& sideMissions,
		const ISideMissionLoopProvider& sideMission, ICutsceneManager& cutscenes, IWindowProvider& windows)
		: _campaign(campaign), _sideMissions(sideMissions), _sideMission(sideMission), _cutscenes(cutscenes),
		  _windows(windows) {}

	Flow<> Remove(); // the last mission
	Flow<> Run();    // ends whatever the player is doing, neither won nor lost
	void RemoveRuins();

private:
	ICampaignMissionService& _campaign;
	ISideMissionService& _sideMissions;
	const ISideMissionLoopProvider& _sideMission;
	ICutsceneManager& _cutscenes;
	IWindowProvider& _windows;
};

} // namespace rooftop
