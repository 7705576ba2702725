#pragma once

#include "game/missions/IPhaseConfig.h"
#include "game/missions/ScreenHelper.h"

namespace rooftop {

// Windows come and go, such as the buttons of the battle around a cutscene.
struct SetActiveScreenPhaseConfig : IPhaseConfig
{
	float CompleteDelay = 0; // seconds until the next phase
	List<SetScreenConfig> Screens = Empty;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetActiveScreenPhaseConfig)
};

// Shows or hides everything that is on the screen during a mission.
void AddMissionScreens(ScreenShowType type, PhaseConfigs& phases);

// The same for the windows of a battle.
void AddBattleScreens(bool isEnabled, PhaseConfigs& phases);

// The screen becomes dark, at once or when the mission is prepared, and light again. The next phase begins `seconds` later.
void AddFadeOut(float seconds, bool startOnPrepare, PhaseConfigs& phases);
void AddFadeIn(float seconds, PhaseConfigs& phases);

} // namespace rooftop
