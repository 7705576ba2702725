/*
 * Lists the fields of the settings for falling and landing, and picks one of four landings by the
 * falling state and the speed ahead. The result refers to a member of the settings, so it must not
 * outlive them.
 */
#include "game/movement/states/FreeFallMoveStateSettings.h"

#include "engine/assets/ContentRule.h"
#include "game/skills/SkillModel.h"

namespace rooftop {

DESCRIBE(FreeFallLandingConfig, HeightForLanding, LandingAnimation, IsCrouchOnComplete, HorizontalSpeedScaler,
	AnimationDurationScale)
DESCRIBE(FreeFallMoveStateSettings, FallingStateKey, BeginFallTrigger, BeginFallIdVariants, FallingStateVelocityPattern,
	MinFallingStateToLand, MinimalHorizontalVelocity, MaximalHorizontalVelocity, AirHorizontalFriction,
	StickHorizontalAcceleration, RotationSpeed, FastLandingFallingState, RunSpeed, SlowLandingConfig, SlowLandingRunConfig,
	FastLandingConfig, FastLandingRunConfig, WallRunningMaxAngle, WallHangingSkill)
DESCRIBE(FreeFallConfig, HorizontalSpeed, BeginFallAnimation)
RULE(FreeFallMoveStateSettings, FallingStateKey, Names("parameter of an animator"))
RULE(FreeFallMoveStateSettings, BeginFallTrigger, Names("animation of units"))

const FreeFallLandingConfig& FreeFallMoveStateSettings::GetLandingConfig(float fallingState, float speed) const
{
	// A limit that is just met counts as reached: with a RunSpeed of 5, a speed of 5 is a run and
	// 4.9 isn't.
	const bool isRunning = speed >= RunSpeed;
	if (fallingState >= FastLandingFallingState)
		return isRunning ? FastLandingRunConfig : FastLandingConfig;
	return isRunning ? SlowLandingRunConfig : SlowLandingConfig;
}

} // namespace rooftop
