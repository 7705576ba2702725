#pragma once

#include "game/missions/kinds/FightMissionConfig.h"
#include "game/missions/kinds/MissionCutscenes.h"
#include "game/missions/phases/ReachPointPhase.h"

namespace rooftop {

// What fights with cutscenes have in common.
struct TimelineFightMissionConfig : FightMissionConfig, OpeningCutscene, ClosingCutscene
{
	DESCRIBED(TimelineFightMissionConfig)
};

// A boss enters, and is seen again when he is beaten.
struct TimelineCinematicFightMissionConfig : TimelineFightMissionConfig
{
	bool IsSequential = false; // the enemies come only after the opening; else they can play in it
	bool RemoveTemporaryCharacterOnStart = false;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(TimelineCinematicFightMissionConfig)
};

// The player goes somewhere first. Who waits there may come to meet him.
struct TimelineCinematicReachPointAndFightMissionConfig : TimelineFightMissionConfig
{
	Owned<ReachPointPhaseConfig> ReachPointConfig;
	Ref<SceneObject> FinalPlayerPosition; // where he stands at the closing cutscene, if there was no opening one

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(TimelineCinematicReachPointAndFightMissionConfig)

private:
	void AddWayAndOpening(const IMissionInfo& mission, PhaseConfigs& phases) const;
};

} // namespace rooftop
