#pragma once

#include "game/missions/phases/CutscenePhases.h"
#include "game/units/UnitAttribute.h"

namespace rooftop {

struct ReachPointPhaseConfig;

// The cutscene with which a mission opens, and what is around it. Without one, only the screens and attributes come back.
struct OpeningCutscene
{
	Owned<TimelineCutscenePhaseConfig> CutscenePhase;
	List<UnitAttribute> AttributesToAdd = Empty;        // to the player, besides `CinematicPlaying`
	List<UnitAttribute> AttributesToRemove = Empty;     // before the cutscene and after it
	bool ShowHideScreen = false;                        // the screen is dark until it begins
	bool HideMissionEnvironmentDuringCutscene = false;

	void AddWay(const Owned<ReachPointPhaseConfig>& way, const IMissionInfo& mission, PhaseConfigs& phases) const;

	// Makes the hero and the screen ready for the cutscene.
	void AddBeginning(PhaseConfigs& phases) const;

	// Together with the mission's place its enemies may be hidden, too.
	void AddOpening(const IMissionInfo& mission, PhaseConfigs& phases, bool canHideEnemies = false) const;
	void AddEndAttributes(PhaseConfigs& phases) const;
};

// The cutscene with which a mission closes.
struct ClosingCutscene
{
	Owned<TimelineCutscenePhaseConfig> CutsceneAfterFightPhase;
	bool ShowFadeScreenBeforeCompleteCutscene = false;
	bool HideMissionEnvironmentDuringCompleteCutscene = false;

	void AddClosing(const OpeningCutscene& opening, const IMissionInfo& mission, PhaseConfigs& phases) const;
};

constexpr float ShowFadeScreenDuration = 0.8f; // seconds

} // namespace rooftop
