#pragma once

#include "game/missions/kinds/FightMissionConfig.h"
#include "game/missions/kinds/MissionCutscenes.h"
#include "game/missions/phases/ReachPointPhase.h"
#include "game/missions/phases/WebIntroTutorialPhase.h"

// Missions that begin with a scene of the hero, and may teach the player to swing.
namespace rooftop {

struct CinematicOpening
{
	bool ShowHideScreen = false; // the screen is dark until it begins
	bool PlayCinematicAnimation = false;
	AnimatorTriggerInfo CinematicAnimation;
	Owned<rooftop::WebIntroTutorialConfig> WebIntroTutorialConfig;
	bool ResetTrafficLightsBefore = false; // when the lesson is over; without one, when the fight is

	// The hero plays his animation. Then come the lesson and the windows.
	void AddAnimation(PhaseConfigs& phases) const;
	void AddLesson(PhaseConfigs& phases) const;
};

// After the scene, or together with it, there is a fight.
struct CinematicFightMissionConfig : FightMissionConfig, CinematicOpening
{
	bool DisableTutorial = false;
	bool ForceAddInBattleAttribute = false;

	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(CinematicFightMissionConfig)

private:
	void AddCinematicBody(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const;
	void AddTutorialBody(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const;
};

// After the scene, the player may have to get somewhere. The mission counts as a fight.
struct CinematicReachPointMissionConfig : MissionConfig, CinematicOpening
{
	Owned<ReachPointPhaseConfig> ReachPointConfig;

	MissionType Type() const override { return MissionType::Fight; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(CinematicReachPointMissionConfig)
};

// A cutscene leads to the lesson.
struct TimelineWebIntroTutorialMissionConfig : MissionConfig
{
	Owned<TimelineCutscenePhaseConfig> CutscenePhase;
	List<UnitAttribute> AttributesToAdd = Empty;    // to the player, besides `CinematicPlaying`
	List<UnitAttribute> AttributesToRemove = Empty; // before and after
	bool ShowHideScreen = false;                    // the screen is dark until it begins
	Owned<rooftop::WebIntroTutorialConfig> WebIntroTutorialConfig;
	Owned<ReachPointPhaseConfig> ReachPointConfig;

	MissionType Type() const override { return MissionType::Tutorial; }
	void AddPhases(const std::shared_ptr<const IMissionInfo>& mission, PhaseConfigs& phases) const override;
	void Check(ContentReader& reader) const override;

	DESCRIBED(TimelineWebIntroTutorialMissionConfig)
};

} // namespace rooftop
