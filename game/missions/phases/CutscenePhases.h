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
	bool CompletePhaseLoop = false;       // also after this time, while the cutscene goes on
	float TimeUntilMissionCompletion = 0; // seconds
	Ref<SceneObject> Place;               // where it stands; by default where its template says

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(TimelineCutscenePhaseConfig)
};

// As it was authored, but where the mission stands.
void AddCutscene(const Owned<TimelineCutscenePhaseConfig>& authored, const IMissionInfo& mission, PhaseConfigs& phases);

// The hero plays an animation and hears nobody meanwhile.
struct PlayerPlayCinematicAnimationPhaseConfig : IPhaseConfig
{
	AnimatorTriggerInfo Animation;
	bool IsCinematicStateOnExit = false; // he keeps `CinematicPlaying` until a later phase takes it

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(PlayerPlayCinematicAnimationPhaseConfig)
};

// The hero stands there as soon as any cutscene of the mission begins, the first one after the preparation.
struct SetPlayerPositionAndRotationAfterCutsceneStartPhaseConfig : IPhaseConfig
{
	Ref<SceneObject> TargetTransform;

	std::shared_ptr<IPhase> CreatePhase(Container& services) const override;

	DESCRIBED(SetPlayerPositionAndRotationAfterCutsceneStartPhaseConfig)
};

} // namespace rooftop
