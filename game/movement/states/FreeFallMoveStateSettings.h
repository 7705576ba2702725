#pragma once

#include "base/maths/Curve.h"
#include "base/records/Describe.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

struct ActiveSkillModel;

// One way to land.
struct FreeFallLandingConfig
{
	float HeightForLanding = 0;       // metres below the feet at which it begins
	AnimatorTriggerInfo LandingAnimation;
	bool IsCrouchOnComplete = false;  // the unit crouches then
	float HorizontalSpeedScaler = 0;  // how much of its speed it keeps
	float AnimationDurationScale = 0; // how much of the animation it waits for

	DESCRIBED(FreeFallLandingConfig)
};

struct FreeFallMoveStateSettings
{
	// What animations go by: a float that tells how the unit falls, and a trigger with variants.
	std::string FallingStateKey = "FallingState";
	std::string BeginFallTrigger = "Fall";
	List<int> BeginFallIdVariants = Empty;

	// How it falls, by its vertical speed: -1 is the fastest fall.
	Curve FallingStateVelocityPattern = Empty;
	float MinFallingStateToLand = 0; // above this it may land

	// Metres a second.
	float MinimalHorizontalVelocity = 0;     // when a fall begins
	float MaximalHorizontalVelocity = 0;     // unless it was faster by then
	float AirHorizontalFriction = 0;         // lost in each frame, however long that is
	float StickHorizontalAcceleration = 0;   // won in each frame by steering
	float RotationSpeed = 0;                 // degrees a second

	// Landings, by how the unit falls and by how fast it goes ahead.
	float FastLandingFallingState = 0;
	float RunSpeed = 0;
	FreeFallLandingConfig SlowLandingConfig;
	FreeFallLandingConfig SlowLandingRunConfig;
	FreeFallLandingConfig FastLandingConfig;
	FreeFallLandingConfig FastLandingRunConfig;

	float WallRunningMaxAngle = 60; // degrees between the body and a wall that it hangs on or runs along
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
