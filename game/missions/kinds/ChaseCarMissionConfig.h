#pragma once

#include "game/missions/chase/Chase.h"
#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/phases/CutscenePhases.h"

namespace rooftop {

// A car is chased through the city. A cutscene may introduce it, and another one may follow.
struct ChaseCarMissionConfig : MissionConfig, ChaseCars, Chase
{
	Owned<TimelineCutscenePhaseConfig> EntryCutscenePhase;
	bool ShowHideScreen = false; // the screen is dark until the first cutscene begins
	bool SetRedTrafficLights = false;
	bool DestroyCar = false;     // the cars aren't seen in the second cutscene
	bool ShowFadeScreen = false; // the screen gets dark before the second cutscene
	Owned<TimelineCutscenePhaseConfig> CutsceneAfterChase;

	MissionType Type() const override { return MissionType::ChaseCar; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(ChaseCarMissionConfig)

private:
	void AddEntry(const IMissionInfo& mission, PhaseConfigs& phases) const;
	void AddCutsceneAfterChase(const IMissionInfo& mission, PhaseConfigs& phases) const;
};

} // namespace rooftop
