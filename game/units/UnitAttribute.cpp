#include "game/units/UnitAttribute.h"

namespace rooftop {

// These come before all other constants, which may be made of them.
[[gnu::init_priority(1000)]] const UnitAttribute
	UnitAttribute::Dying("Dying"), UnitAttribute::Invulnerable("Invulnerable"),
	UnitAttribute::Evading("Evading"), UnitAttribute::Moving("Moving"), UnitAttribute::UsingSkill("UsingSkill"),
	UnitAttribute::TakingDamage("TakingDamage"), UnitAttribute::PreparingToJump("PreparingToJump"),
	UnitAttribute::Dead("Dead"), UnitAttribute::Stunned("Stunned"), UnitAttribute::InAir("InAir"),
	UnitAttribute::Laying("Laying"), UnitAttribute::StandingUp("StandingUp"),
	UnitAttribute::FlyingUp("FlyingUp"), UnitAttribute::FlyingDown("FlyingDown"),
	UnitAttribute::LaunchingUp("LaunchingUp"), UnitAttribute::ForceMoving("ForceMoving"),
	UnitAttribute::IgnoreDropWeapon("IgnoreDropWeapon"), UnitAttribute::EquippedWeapon("EquippedWeapon"),
	UnitAttribute::MovingToWall("MovingToWall"), UnitAttribute::CanUseSkill("CanUseSkill"),
	UnitAttribute::ControlledByJoystick("ControlledByJoystick"), UnitAttribute::ReloadWeapon("ReloadWeapon"),
	UnitAttribute::Waiting("Waiting"), UnitAttribute::IgnoreTokenReturnOnHit("IgnoreTokenReturnOnHit"),
	UnitAttribute::CanAutoMeleeBlock("CanAutoMeleeBlock"), UnitAttribute::MeleeBlocking("MeleeBlocking"),
	UnitAttribute::UsingBaseAttack("UsingBaseAttack"), UnitAttribute::Spawning("Spawning"),
	UnitAttribute::EquippedMeleeWeapon("EquippedMeleeWeapon"),
	UnitAttribute::EquippedRangeWeapon("EquippedRangeWeapon"), UnitAttribute::FacingToWall("FacingToWall"),
	UnitAttribute::Climbing("Climbing"), UnitAttribute::BeginClimbing("BeginClimbing"),
	UnitAttribute::Invisible("Invisible"), UnitAttribute::OnPillar("OnPillar"), UnitAttribute::Crouch("Crouch"),
	UnitAttribute::Falling("Falling"), UnitAttribute::Landing("Landing"),
	UnitAttribute::PlayingWebJumpAnimation("IsPlayingWebJumpAnimation"),
	UnitAttribute::PlayingJumpAnimation("IsPlayingJumpAnimation"), UnitAttribute::WallRunning("WallRunning"),
	UnitAttribute::WallRunningDisabled("WallRunningDisabled"),
	UnitAttribute::BeginWallRunning("BeginWallRunning"), UnitAttribute::BlockAirControls("BlockAirControls"),
	UnitAttribute::IsBot("IsBot"), UnitAttribute::BeginWallRunningFromGround("BeginWallRunningFromGround"),
	UnitAttribute::BackflipStarted("BackflipStarted"), UnitAttribute::Jump("Jump"),
	UnitAttribute::CinematicPlaying("CinematicPlaying"),
	UnitAttribute::HasCustomScenarioBehaviour("HasCustomScenarioBehaviour"),
	UnitAttribute::RestoreUnitLayerOnGroundHit("RestoreUnitLayerOnGroundHit"),
	UnitAttribute::InBattle("InBattle"), UnitAttribute::HasAgro("HasAgro"),
	UnitAttribute::FloatInAir("FloatInAir"), UnitAttribute::Initialization("Initialization"),
	UnitAttribute::JustSpawned("JustSpawned"), UnitAttribute::Boss("Boss"),
	UnitAttribute::ForceInBattle("ForceInBattle"), UnitAttribute::InDelivery("InDelivery"),
	UnitAttribute::RunAccelerationReady("RunAccelerationReady"), UnitAttribute::WallHanging("WallHanging"),
	UnitAttribute::WallHangingBlocked("WallHangingBlocked"), UnitAttribute::WebSwinging("WebSwinging"),
	UnitAttribute::BlockRunAnimation("BlockRunAnimation"), UnitAttribute::WallRunningJump("WallRunningJump"),
	UnitAttribute::DisableSkills("DisableSkills"), UnitAttribute::GlidingInAir("GlidingInAir"),
	UnitAttribute::BrassKnuckles("BrassKnuckles"), UnitAttribute::BannedTechnique("BannedTechnique"),
	UnitAttribute::IgnoreShield("IgnoreShield"), UnitAttribute::IgnoreKnockDown("IgnoreKnockDown"),
	UnitAttribute::StaticUnit("StaticUnit"), UnitAttribute::IgnoreFallDamage("IgnoreFallDamage"),
	UnitAttribute::TargetedByFireflyDrone("TargetedByFireflyDrone"),
	UnitAttribute::DontReactToHit("DontReactToHit"),
	UnitAttribute::DontReactToSpecificHit("DontReactToSpecificHit"),
	UnitAttribute::MissionCarTargetLocked("MissionCarTargetLocked");

[[gnu::init_priority(1000)]] const std::array<UnitAttribute, 2>
	UnitAttribute::DeadAttributes{Dying, Dead}, UnitAttribute::SittingAttributes{OnPillar, Crouch},
	UnitAttribute::InBattleAttributes{InBattle, ForceInBattle};
[[gnu::init_priority(1000)]] const std::array<UnitAttribute, 3>
	UnitAttribute::AirAttributes{InAir, Falling, FloatInAir};

} // namespace rooftop
