#pragma once

#include "base/maths/Curve.h"
#include "base/records/Describe.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

struct ActiveSkillModel;

// One way to land.
struct FreeFallLandingConfig
{
	float HeightForLanding = 0;       // how many metres above the ground the landing begins
	AnimatorTriggerInfo LandingAnimation;
	bool IsCrouchOnComplete = false;  // whether the unit crouches afterwards
	float HorizontalSpeedScaler = 0;  // the share of its speed that the unit keeps
	float AnimationDurationScale = 0; // the share of the animation after which the unit can go on

	DESCRIBED(FreeFallLandingConfig)
};

struct FreeFallMoveStateSettings
{
	// Parameters of the animator: a float for the falling state, and a trigger with variants.
	std::string FallingStateKey = "FallingState";
	std::string BeginFallTrigger = "Fall";
	List<int> BeginFallIdVariants = Empty;

	// The falling state, which tells how the unit falls, by its vertical speed: -1 is the fastest fall.
	Curve FallingStateVelocityPattern = Empty;
	float MinFallingStateToLand = 0; // the unit only lands above this falling state

	// Metres a second.
	float MinimalHorizontalVelocity = 0;     // at the beginning of a fall
	float MaximalHorizontalVelocity = 0;     // unless the unit was faster at the beginning
	float AirHorizontalFriction = 0;         // lost in each frame, however long that is
	float StickHorizontalAcceleration = 0;   // won in each frame in which the player steers
	float RotationSpeed = 0;                 // degrees a second

	// There are four ways to land, by the falling state and by how fast the unit goes ahead.
	float FastLandingFallingState = 0;
	float RunSpeed = 0;
	FreeFallLandingConfig SlowLandingConfig;
	FreeFallLandingConfig SlowLandingRunConfig;
	FreeFallLandingConfig FastLandingConfig;
	FreeFallLandingConfig FastLandingRunConfig;

	float WallRunningMaxAngle = 60; // degrees between where the body looks and a wall that it hangs on
	std::shared_ptr<const ActiveSkillModel> WallHangingSkill; // without it the unit never hangs on walls

	const FreeFallLandingConfig& GetLandingConfig(float fallingState, float speed) const;

	DESCRIBED(FreeFallMoveStateSettings)
};

// Nothing reads it.
struct FreeFallConfig
{
	float HorizontalSpeed = 0;
	AnimatorTriggerInfo BeginFallAnimation;

	DESCRIBED(FreeFallConfig)
};

} // namespace rooftop
