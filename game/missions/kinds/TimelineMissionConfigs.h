#pragma once

#include "base/ids/EquipmentId.h"
#include "base/ids/SceneId.h"
#include "game/missions/kinds/MissionConfig.h"
#include "game/missions/kinds/MissionCutscenes.h"
#include "game/missions/phases/ReachPointPhase.h"

namespace rooftop {

// A cutscene and nothing else.
struct TimelineMissionConfig : MissionConfig
{
	Owned<TimelineCutscenePhaseConfig> CutsceneConfig;

	MissionType Type() const override { return MissionType::Cutscene; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(TimelineMissionConfig)
};

// The player goes somewhere and sees something there, which may lead to another scene.
struct TimelineCinematicReachPointMissionConfig : MissionConfig, OpeningCutscene
{
	Owned<ReachPointPhaseConfig> ReachPointConfig;
	List<EquipmentId> Equipment = Empty; // that he wears in it
	bool NeedToChangeScene = false;
	rooftop::SceneId SceneId;

	MissionType Type() const override { return MissionType::ReachPoint; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;

	DESCRIBED(TimelineCinematicReachPointMissionConfig)
};

} // namespace rooftop
