#pragma once

#include "base/ids/Id.h"

#include <array>

namespace rooftop {

// What a unit is doing or may do: a flag that it has or lacks. Content may name others.
struct UnitAttribute : Id<UnitAttribute>
{
	using Id::Id;

	static const UnitAttribute
		Dying, Invulnerable, Evading, Moving, UsingSkill, TakingDamage, PreparingToJump, Dead, Stunned, InAir,
		Laying, StandingUp, FlyingUp, FlyingDown, LaunchingUp, ForceMoving, IgnoreDropWeapon, EquippedWeapon,
		MovingToWall, CanUseSkill, ControlledByJoystick, ReloadWeapon, Waiting, IgnoreTokenReturnOnHit,
		CanAutoMeleeBlock, MeleeBlocking, UsingBaseAttack, Spawning, EquippedMeleeWeapon, EquippedRangeWeapon,
		FacingToWall, Climbing, BeginClimbing, Invisible, OnPillar, Crouch, Falling, Landing,
		PlayingWebJumpAnimation, PlayingJumpAnimation, WallRunning, WallRunningDisabled, BeginWallRunning,
		BlockAirControls, IsBot, BeginWallRunningFromGround, BackflipStarted, Jump, CinematicPlaying,
		HasCustomScenarioBehaviour, RestoreUnitLayerOnGroundHit, InBattle, HasAgro, FloatInAir, Initialization,
		JustSpawned, Boss, ForceInBattle, InDelivery, RunAccelerationReady, WallHanging, WallHangingBlocked,
		WebSwinging, BlockRunAnimation, WallRunningJump, DisableSkills, GlidingInAir, BrassKnuckles,
		BannedTechnique, IgnoreShield, IgnoreKnockDown, StaticUnit, IgnoreFallDamage, TargetedByFireflyDrone,
		DontReactToHit, DontReactToSpecificHit, MissionCarTargetLocked;

	// Groups whose members mean the same to most who ask: has the unit any of them?
	static const std::array<UnitAttribute, 2> DeadAttributes, SittingAttributes, InBattleAttributes;
	static const std::array<UnitAttribute, 3> AirAttributes;
};

} // namespace rooftop
