#pragma once

#include "base/ids/GameObjectAssetId.h"
#include "game/missions/IPhaseConfig.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

class IMissionInfo;
class SceneObject;

// A cutscene, until it ends or for a while.
struct TimelineCutscenePhaseConfig : IPhaseConfig
{
	GameObjectAssetId CutsceneId;
	bool CompletePhaseLoop = false;       // the phase also ends after the time below, while the cutscene goes on
	float TimeUntilMissionCompletion = 0; // seconds
	Ref<SceneObject> Place;               // where it stands; by default where its template says

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(TimelineCutscenePhaseConfig)
};

// Adds the cutscene as it was authored, but at the mission's place.
void AddCutscene(const Owned<TimelineCutscenePhaseConfig>& authored, const IMissionInfo& mission, PhaseConfigs& phases);

// The hero plays an animation. He can't be steered meanwhile.
struct PlayerPlayCinematicAnimationPhaseConfig : IPhaseConfig
{
	AnimatorTriggerInfo Animation;
	bool IsCinematicStateOnExit = false; // he keeps `CinematicPlaying` until a later phase takes it

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(PlayerPlayCinematicAnimationPhaseConfig)
};

// Puts the hero there as soon as the first cutscene after the preparation begins.
struct SetPlayerPositionAndRotationAfterCutsceneStartPhaseConfig : IPhaseConfig
{
	Ref<SceneObject> TargetTransform;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetPlayerPositionAndRotationAfterCutsceneStartPhaseConfig)
};

} // namespace rooftop
