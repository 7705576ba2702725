/*
 * Builds the phase lists for two kinds of fight with cutscenes. Equipment comes first, the
 * optional reset of the traffic lights last. In between, the opening and the fight stand either
 * one after the other or as two sequences inside a parallel phase, and a closing cutscene may
 * follow. Nothing is played here: the methods only append phase configs, so the order of the calls
 * is the order of the mission.
 */
#include "game/missions/kinds/TimelineFightMissionConfigs.h"

#include "game/missions/phases/EnemyGroupPhases.h"
#include "game/missions/phases/EquipEquipmentPhase.h"
#include "game/missions/phases/ParallelPhasesPhase.h"
#include "game/missions/phases/PlayerPhases.h"
#include "game/missions/phases/ReachPointPhase.h"
#include "game/missions/phases/SequenceOfPhasesPhase.h"
#include "game/missions/phases/SetActiveScreenPhase.h"
#include "game/missions/phases/TrafficPhases.h"

namespace rooftop {

DESCRIBE_DERIVED(TimelineFightMissionConfig, FightMissionConfig, CutscenePhase, AttributesToAdd, AttributesToRemove,
	ShowHideScreen, HideMissionEnvironmentDuringCutscene, CutsceneAfterFightPhase, ShowFadeScreenBeforeCompleteCutscene,
	HideMissionEnvironmentDuringCompleteCutscene)
DESCRIBE_DERIVED(TimelineCinematicFightMissionConfig, TimelineFightMissionConfig, IsSequential, RemoveTemporaryCharacterOnStart)
DESCRIBE_DERIVED(TimelineCinematicReachPointAndFightMissionConfig, TimelineFightMissionConfig, ReachPointConfig, FinalPlayerPosition)

void TimelineCinematicFightMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission,
	PhaseConfigs& phases) const
{
	AddEquipment(Equipment, phases);
	if (ShowHideScreen)
		AddFadeOut(ShowFadeScreenDuration, true, phases);
	if (RemoveTemporaryCharacterOnStart)
		AddPhase<RemoveTemporaryCharacterPhaseConfig>(phases);
	AddPhase<RestoreSquadHealthPhaseConfig>(phases);
	// The road block and the beginning belong to the cutscene and are left out without one.
	// `AddOpening` further down is called either way.
	if (CutscenePhase)
	{
		AddRoadBlock(mission->MissionStartPoint(), CarMovementBlockAreaRadius, phases);
		AddBeginning(phases);
	}
	if (IsSequential)
	{
		AddOpening(*mission, phases);
		AddFight(mission, phases);
	}
	else
	{
		// Each branch needs a sequence of its own. Phases put straight into `together` would run
		// beside each other instead of in order.
		PhaseConfigs& together = AddPhase<ParallelPhasesPhaseConfig>(phases).Phases;
		AddFight(mission, AddPhase<SequenceOfPhasesPhaseConfig>(together).Phases);
		AddOpening(*mission, AddPhase<SequenceOfPhasesPhaseConfig>(together).Phases);
	}
	// Goes into the outer list, behind the parallel phase, so it belongs to neither branch.
	if (CutsceneAfterFightPhase)
		AddClosing(*this, *mission, phases);
	if (ResetTrafficLights)
		AddPhase<ResetTrafficLightsPhaseConfig>(phases);
}

// The fight's sequence stands beside the way, not behind it, so the enemies don't wait until the
// player has arrived.
void TimelineCinematicReachPointAndFightMissionConfig::AddPhases(const std::shared_ptr<const IMissionInfo>& mission,
	PhaseConfigs& phases) const
{
	AddEquipment(Equipment, phases);
	PhaseConfigs& together = AddPhase<ParallelPhasesPhaseConfig>(phases).Phases;
	AddWayAndOpening(*mission, AddPhase<SequenceOfPhasesPhaseConfig>(together).Phases);
	AddFight(mission, AddPhase<SequenceOfPhasesPhaseConfig>(together).Phases);
	if (CutsceneAfterFightPhase)
	{
		PhaseConfigs& end = AddPhase<ParallelPhasesPhaseConfig>(phases).Phases;
		AddClosing(*this, *mission, AddPhase<SequenceOfPhasesPhaseConfig>(end).Phases);
		// Stands beside the closing's sequence, not in it, because it has to act once the cutscene
		// has started. Without a closing cutscene `FinalPlayerPosition` has no effect.
		if (FinalPlayerPosition)
			AddPhase<SetPlayerPositionAndRotationAfterCutsceneStartPhaseConfig>(end).TargetTransform = FinalPlayerPosition;
	}
	if (ResetTrafficLights)
		AddPhase<ResetTrafficLightsPhaseConfig>(phases);
}

void TimelineCinematicReachPointAndFightMissionConfig::AddWayAndOpening(const IMissionInfo& mission, PhaseConfigs& phases) const
{
	if (HideMissionEnvironmentDuringCutscene)
		AddEnemyPhase<SetEnemyPassiveSkillEnablePhaseConfig>(mission, false, phases);
	// The health bars go off before the way and come back after the opening. Both steps hang on
	// `CutscenePhase`, so keep the two conditions alike, or the bars stay hidden.
	if (CutscenePhase)
		AddEnemyPhase<SetEliteUnitsHealthBarEnablePhaseConfig>(mission, false, phases);
	AddWay(ReachPointConfig, mission, phases);
	if (CutscenePhase)
	{
		AddRoadBlock(mission.MissionStartPoint(), CarMovementBlockAreaRadius, phases);
		AddBeginning(phases);
	}
	// Comes after the way, so that health lost while walking is restored too.
	AddPhase<RestoreSquadHealthPhaseConfig>(phases);
	AddOpening(mission, phases, true);
	if (CutscenePhase)
		AddEnemyPhase<SetEliteUnitsHealthBarEnablePhaseConfig>(mission, true, phases);
	if (CutscenePhase && HideMissionEnvironmentDuringCutscene)
		AddEnemyPhase<SetEnemyPassiveSkillEnablePhaseConfig>(mission, true, phases);
}

} // namespace rooftop
