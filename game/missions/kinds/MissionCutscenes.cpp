/*
 * Turns the settings of an opening and a closing cutscene into phases at the end of a mission's
 * list; nothing is played here. Since each method only appends, the order of calls is the order of
 * playing. What is switched off before a cutscene is switched on again after it by a later phase
 * of the same method, while the darkness of AddWay and the attribute CinematicPlaying of
 * AddBeginning last until the phases of AddOpening.
 */
#include "game/missions/kinds/MissionCutscenes.h"

#include "game/missions/phases/EnemyGroupPhases.h"
#include "game/missions/phases/EnvironmentPhases.h"
#include "game/missions/phases/ParallelPhasesPhase.h"
#include "game/missions/phases/PlayerPhases.h"
#include "game/missions/phases/ReachPointPhase.h"
#include "game/missions/phases/SetActiveScreenPhase.h"

namespace rooftop {

// The screen isn't dark from the start if the player has to find his way first.
void OpeningCutscene::AddWay(const Owned<ReachPointPhaseConfig>& way, const IMissionInfo& mission, PhaseConfigs& phases) const
{
	if (way)
		AddWayTo(*way, mission, phases);
	// With a way this fade-out comes after the player has reached the point, and its second
	// argument is false.
	if (ShowHideScreen)
		AddFadeOut(ShowFadeScreenDuration, !way, phases);
}

void OpeningCutscene::AddBeginning(PhaseConfigs& phases) const
{
	auto& attributes = AddPhase<SetPlayerAttributesPhaseConfig>(phases);
	attributes.AttributesToAdd = {UnitAttribute::CinematicPlaying};
	for (UnitAttribute attribute : AttributesToAdd)
		attributes.AttributesToAdd.Add(attribute);
	attributes.AttributesToRemove = AttributesToRemove;
	AddMissionScreens(ScreenShowType::MakeInvisible, phases);
}

void OpeningCutscene::AddOpening(const IMissionInfo& mission, PhaseConfigs& phases, bool canHideEnemies) const
{
	// The caller and the configuration both have to agree. If only the configuration does, the
	// environment vanishes and the enemies stay.
	const bool areEnemiesHidden = canHideEnemies && HideMissionEnvironmentDuringCutscene;
	// Ends the darkness that AddWay began under the same flag. It stands outside the check for a
	// cutscene, so that the screen also comes back without one.
	if (ShowHideScreen)
		AddFadeIn(0, phases);
	if (CutscenePhase)
	{
		if (HideMissionEnvironmentDuringCutscene)
			AddEnvironmentSwitch(mission, false, phases);
		if (areEnemiesHidden)
			AddEnemyPhase<SetEnemyEnablePhaseConfig>(mission, false, phases);
		AddPhase<SetPlayerRootMotionPhaseConfig>(phases).IsDisable = true;
		AddCutscene(CutscenePhase, mission, phases);
		// Undone in reverse order: enemies, environment, then root motion.
		if (areEnemiesHidden)
			AddEnemyPhase<SetEnemyEnablePhaseConfig>(mission, true, phases);
		if (HideMissionEnvironmentDuringCutscene)
			AddEnvironmentSwitch(mission, true, phases);
		AddPhase<SetPlayerRootMotionPhaseConfig>(phases);
	}
	AddMissionScreens(ScreenShowType::MakeVisible, phases);
	AddEndAttributes(phases);
}

void OpeningCutscene::AddEndAttributes(PhaseConfigs& phases) const
{
	auto& attributes = AddPhase<SetPlayerAttributesPhaseConfig>(phases);
	// JustSpawned goes here too, whether or not a cutscene was played.
	attributes.AttributesToRemove = {UnitAttribute::CinematicPlaying, UnitAttribute::JustSpawned};
	for (UnitAttribute attribute : AttributesToRemove)
		attributes.AttributesToRemove.Add(attribute);
}

void ClosingCutscene::AddClosing(const OpeningCutscene& opening, const IMissionInfo& mission, PhaseConfigs& phases) const
{
	if (HideMissionEnvironmentDuringCompleteCutscene)
		AddEnvironmentSwitch(mission, false, phases);
	AddMissionScreens(ScreenShowType::MakeInvisible, phases);
	AddPhase<SetPlayerRootMotionPhaseConfig>(phases).IsDisable = true;
	if (ShowFadeScreenBeforeCompleteCutscene)
	{
		AddFadeOut(ShowFadeScreenDuration, false, phases);
		// Both run at once. If the fade-in followed the cutscene in the outer list, the cutscene
		// would play behind the dark screen.
		PhaseConfigs& together = AddPhase<ParallelPhasesPhaseConfig>(phases).Phases;
		AddCutscene(CutsceneAfterFightPhase, mission, together);
		AddFadeIn(0.1f, together);
	}
	else
		AddCutscene(CutsceneAfterFightPhase, mission, phases);
	AddPhase<SetPlayerRootMotionPhaseConfig>(phases);
	if (HideMissionEnvironmentDuringCompleteCutscene)
		AddEnvironmentSwitch(mission, true, phases);
	AddMissionScreens(ScreenShowType::HideAndMakeVisible, phases);
	opening.AddEndAttributes(phases);
}

} // namespace rooftop
