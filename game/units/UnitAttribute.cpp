/*
 * Creates the attribute constants at program start and, from them, the groups that are asked for
 * together. Most go through Known, which enters the text in KnownIds before the constant is made
 * from the result; CanUseSkill and IgnoreKnockDown are made straight from their text and so aren't
 * entered here. The text is what identifies an attribute in content, and it can differ from the
 * member: PlayingJumpAnimation is "IsPlayingJumpAnimation". A new attribute needs a declaration in
 * the struct and a definition here.
 */
#include "game/units/UnitAttribute.h"

#include "base/ids/KnownIds.h"

namespace rooftop {

// Enters the name and hands back the entry, from which the constant is then copied, so making and
// registering an attribute can't drift apart. It runs while the constants below are made, ahead of
// statics with ordinary priority. Whatever KnownIds needs for adding must therefore work that
// early, without relying on an ordinary static of another source file.
static const UnitAttribute& Known(const char* name) { return KnownIds<UnitAttribute>::Add(name); }

// Made before all other constants, since some of those are made of these. Nobody asks whether a unit has one that isn't known,
// so content that gives it to somebody is told.
[[gnu::init_priority(1000)]] const UnitAttribute
	UnitAttribute::Dying(Known("Dying")), UnitAttribute::Invulnerable(Known("Invulnerable")),
	UnitAttribute::Evading(Known("Evading")), UnitAttribute::Moving(Known("Moving")),
	UnitAttribute::UsingSkill(Known("UsingSkill")), UnitAttribute::TakingDamage(Known("TakingDamage")),
	UnitAttribute::PreparingToJump(Known("PreparingToJump")), UnitAttribute::Dead(Known("Dead")),
	UnitAttribute::Stunned(Known("Stunned")), UnitAttribute::InAir(Known("InAir")),
	UnitAttribute::Laying(Known("Laying")), UnitAttribute::StandingUp(Known("StandingUp")),
	UnitAttribute::FlyingUp(Known("FlyingUp")), UnitAttribute::FlyingDown(Known("FlyingDown")),
	UnitAttribute::LaunchingUp(Known("LaunchingUp")), UnitAttribute::ForceMoving(Known("ForceMoving")),
	UnitAttribute::IgnoreDropWeapon(Known("IgnoreDropWeapon")), UnitAttribute::EquippedWeapon(Known("EquippedWeapon")),
	UnitAttribute::MovingToWall(Known("MovingToWall")), UnitAttribute::CanUseSkill("CanUseSkill"),
	UnitAttribute::ControlledByJoystick(Known("ControlledByJoystick")),
	UnitAttribute::ReloadWeapon(Known("ReloadWeapon")), UnitAttribute::Waiting(Known("Waiting")),
	UnitAttribute::IgnoreTokenReturnOnHit(Known("IgnoreTokenReturnOnHit")),
	UnitAttribute::CanAutoMeleeBlock(Known("CanAutoMeleeBlock")), UnitAttribute::MeleeBlocking(Known("MeleeBlocking")),
	UnitAttribute::UsingBaseAttack(Known("UsingBaseAttack")), UnitAttribute::Spawning(Known("Spawning")),
	UnitAttribute::EquippedMeleeWeapon(Known("EquippedMeleeWeapon")),
	UnitAttribute::EquippedRangeWeapon(Known("EquippedRangeWeapon")),
	UnitAttribute::FacingToWall(Known("FacingToWall")), UnitAttribute::Climbing(Known("Climbing")),
	UnitAttribute::BeginClimbing(Known("BeginClimbing")), UnitAttribute::Invisible(Known("Invisible")),
	UnitAttribute::OnPillar(Known("OnPillar")), UnitAttribute::Crouch(Known("Crouch")),
	UnitAttribute::Falling(Known("Falling")), UnitAttribute::Landing(Known("Landing")),
	UnitAttribute::PlayingWebJumpAnimation(Known("IsPlayingWebJumpAnimation")),
	UnitAttribute::PlayingJumpAnimation(Known("IsPlayingJumpAnimation")),
	UnitAttribute::WallRunning(Known("WallRunning")), UnitAttribute::WallRunningDisabled(Known("WallRunningDisabled")),
	UnitAttribute::BeginWallRunning(Known("BeginWallRunning")),
	UnitAttribute::BlockAirControls(Known("BlockAirControls")), UnitAttribute::IsBot(Known("IsBot")),
	UnitAttribute::BeginWallRunningFromGround(Known("BeginWallRunningFromGround")),
	UnitAttribute::BackflipStarted(Known("BackflipStarted")), UnitAttribute::Jump(Known("Jump")),
	UnitAttribute::CinematicPlaying(Known("CinematicPlaying")),
	UnitAttribute::HasCustomScenarioBehaviour(Known("HasCustomScenarioBehaviour")),
	UnitAttribute::RestoreUnitLayerOnGroundHit(Known("RestoreUnitLayerOnGroundHit")),
	UnitAttribute::InBattle(Known("InBattle")), UnitAttribute::HasAgro(Known("HasAgro")),
	UnitAttribute::FloatInAir(Known("FloatInAir")), UnitAttribute::Initialization(Known("Initialization")),
	UnitAttribute::JustSpawned(Known("JustSpawned")), UnitAttribute::Boss(Known("Boss")),
	UnitAttribute::ForceInBattle(Known("ForceInBattle")), UnitAttribute::InDelivery(Known("InDelivery")),
	UnitAttribute::RunAccelerationReady(Known("RunAccelerationReady")),
	UnitAttribute::WallHanging(Known("WallHanging")), UnitAttribute::WallHangingBlocked(Known("WallHangingBlocked")),
	UnitAttribute::WebSwinging(Known("WebSwinging")), UnitAttribute::BlockRunAnimation(Known("BlockRunAnimation")),
	UnitAttribute::WallRunningJump(Known("WallRunningJump")), UnitAttribute::DisableSkills(Known("DisableSkills")),
	UnitAttribute::GlidingInAir(Known("GlidingInAir")), UnitAttribute::BrassKnuckles(Known("BrassKnuckles")),
	UnitAttribute::BannedTechnique(Known("BannedTechnique")), UnitAttribute::IgnoreShield(Known("IgnoreShield")),
	UnitAttribute::IgnoreKnockDown("IgnoreKnockDown"), UnitAttribute::StaticUnit(Known("StaticUnit")),
	UnitAttribute::IgnoreFallDamage(Known("IgnoreFallDamage")),
	UnitAttribute::TargetedByFireflyDrone(Known("TargetedByFireflyDrone")),
	UnitAttribute::DontReactToHit(Known("DontReactToHit")),
	UnitAttribute::DontReactToSpecificHit(Known("DontReactToSpecificHit")),
	UnitAttribute::MissionCarTargetLocked(Known("MissionCarTargetLocked"));

// The groups copy their members, so those must exist already. With equal priority, objects of one
// source file are made in the order of their definitions, which is why the groups stand below the
// single attributes; moved above them, they would copy objects that aren't constructed yet. The
// size is part of the type: a pair that gains a third member has to move to the declaration of
// three, here and in the struct.
[[gnu::init_priority(1000)]] const std::array<UnitAttribute, 2>
	UnitAttribute::DeadAttributes{Dying, Dead}, UnitAttribute::SittingAttributes{OnPillar, Crouch},
	UnitAttribute::InBattleAttributes{InBattle, ForceInBattle};
// Has the same priority as the pairs and follows the single attributes for the same reason.
// Falling and FloatInAir count as being in the air on their own, so code that asks for InAir alone
// gets a narrower answer than with this group.
[[gnu::init_priority(1000)]] const std::array<UnitAttribute, 3>
	UnitAttribute::AirAttributes{InAir, Falling, FloatInAir};

} // namespace rooftop
