/*
 * Runs the skill as a chain of stages, each of which returns the one that follows it. Aiming
 * settles whether the burst may hit, shooting only plays clips, and the events of those clips fire
 * the bullets. A target that comes close diverts the chain to a counter attack, from which the
 * player's units go back to aiming. The stages share the gun, the drawn counter attack and
 * `_mustHit`, which `OnUse` and `Aim` must set before anything is fired.
 */
#include "game/skills/ranged/WeaponShootSkill.h"

#include "base/AssertUtils.h"
#include "base/random/IRandomService.h"
#include "base/random/RandomServiceProvider.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/ICombatMessagesReceiver.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/ProjectileMovements.h"
#include "game/combat/WeaponController.h"
#include "game/combat/WeaponPreset.h"
#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/units/AttackThreat.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/IsDead.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitGeometry.h"
#include "game/units/UnitSkin.h"

namespace rooftop {

DESCRIBE_DERIVED(WeaponShootSkillModel, ActiveSkillModel, AimAnimation, AimSound, AimDuration, ShootDelay, SpreadRadius,
	SpreadDistance, ProjectileKeyId, ProjectileSpeed, ProjectileRotateSpeed, ShootLoops, ShootLoopDelay, BulletDamage,
	ReloadAnimation, ReloadExitDelay, CounterAttacks, DistanceForCounterAttack, CounterAttackExitDelay, ObstaclesLayer)
MAKES(WeaponShootSkillModel, WeaponShootSkill)

namespace {

constexpr int ShootPriority = 4;          // of every bullet, whatever the skill itself is worth
constexpr float MaxBulletTurn = 60;       // degrees
constexpr float EvasionCountsFrom = 0.3f; // the part of `AimDuration` after which evading helps
constexpr float LevelAimDistance = 5;

const std::array<UnitAttribute, 4> EvadeAttributes{
	UnitAttribute::Evading, UnitAttribute::Invulnerable, UnitAttribute::Laying, UnitAttribute::InAir};

SceneObject* FindChest(const IUnit* unit) { return unit ? unit->Skin().GetBone(HumanBone::Chest) : nullptr; }

// Null for an empty hand, for a weapon without a preset and for one that isn't of the `Range`
// type.
WeaponController* FindGun(const IUnit& unit)
{
	WeaponController* weapon = unit.Weapons().CurrentWeapon();
	return weapon && weapon->Preset() && weapon->Preset()->WeaponType == WeaponType::Range ? weapon : nullptr;
}

} // namespace

void WeaponShootSkillModel::Check() const
{
	AssertUtils::NotEmpty(ProjectileKeyId, "ProjectileKeyId");
	AssertUtils::Greater(ProjectileSpeed, "ProjectileSpeed", 0, "0");
}

bool WeaponShootSkill::IsAvailable(std::string_view family, ButtonState button)
{
	return TargetFromTokenSkill::IsAvailable(family, button) && FindGun(Unit());
}

void WeaponShootSkill::OnUse(ButtonState button)
{
	_gun = FindGun(Unit());
	// At the first use none has been drawn yet, so the skill begins with `Aim`, which checks the
	// distance again in each frame with the one drawn below.
	_firstStage = IsTargetClose() ? Stage::CounterAttack : Stage::Aim; // `_counterAttack` is still that of the last use
	_changes.Apply(Unit(), UnitAttribute::ForceMoving);
	if (!_gun)
		return Interrupt();
	// Drawn once for each use, so a player who strikes several times in one use repeats the same
	// blow. If the model lists none, the pointer stays null and the skill never strikes.
	if (!_model.CounterAttacks.IsEmpty())
		_counterAttack = &_model.CounterAttacks[RandomServiceProvider::GetDefault()->Range(0, _model.CounterAttacks.Count())];
	// Kept before aiming turns the gun, so that `ResetAim` can put it back in the hand as it was.
	_gunInHand = _gun->Object().Local();
	TargetFromTokenSkill::OnUse(button);
}

Flow<> WeaponShootSkill::SkillSequence()
{
	for (Stage stage = _firstStage; stage != Stage::End;)
		switch (stage)
		{
			case Stage::Aim: stage = co_await Aim(); break;
			case Stage::Shoot: stage = co_await Shoot(); break;
			case Stage::Reload: stage = co_await Reload(); break;
			case Stage::CounterAttack: stage = co_await StrikeBack(); break;
			case Stage::End: break;
		}
}

void WeaponShootSkill::FinalizeSkill()
{
	_mustHit = false;
	// Needs `_gun`, so the reference is cleared only afterwards.
	ResetAim();
	_gun = nullptr;
}

void WeaponShootSkill::AnimatorEventsListener(std::string_view event)
{
	// The stage isn't asked: the events alone decide when bullets and blows take effect.
	if (event == AnimatorEventsConfig::Shoot)
		Fire();
	else if (event == AnimatorEventsConfig::CheckForHit && _counterAttack)
		Unit().CombatManager().TrySendDamage(ConstructFinalDamage(*_counterAttack));
}

// --- Aiming

Flow<WeaponShootSkill::Stage> WeaponShootSkill::Aim()
{
	_mustHit = true;
	GlobalAudioPlayer::PlaySFXAtPosition(_model.AimSound, Unit().Body().Position());
	Unit().Animator().SetTrigger(_model.AimAnimation);
	// The loop also ends when the gun or the target is lost. `Shoot` still follows then, but
	// without a gun `Fire` does nothing, and without a target the burst misses.
	for (float time = 0; time < _model.AimDuration && HasGun() && Target();)
	{
		PointGunAt(AimPoint());
		SetAttackThreatProgress(Unit(), time / _model.AimDuration);
		if (IsTargetClose())
		{
			ResetAim();
			co_return Stage::CounterAttack;
		}
		const bool isHidden = !Target() || IsHidden(Unit(), *Target(), _model.ObstaclesLayer);
		// Hiding helps at any time, evading only late: with an `AimDuration` of 2 seconds, from
		// 0.6 seconds on. An earlier dodge counts only if it still lasts by then.
		if (isHidden || (time >= EvasionCountsFrom * _model.AimDuration && IsTargetEvading()))
		{
			Unit().State().ResetThreat();
			_mustHit = false;
			// Who evades is shot at after a delay, who hides at once; both shots miss.
			if (!isHidden)
				co_await Seconds(_model.ShootDelay);
			break;
		}
		time += FrameTime();
		co_await NextFrame();
	}
	if (_gun)
		_gun->StopAim();
	co_return Stage::Shoot;
}

void WeaponShootSkill::PointGunAt(const Vector3& point)
{
	// The gun gets a function and not the point, so that it can ask for the target's place again
	// later.
	_gun->Aim([this] { return AimPoint(); });
	Unit().Movement().LookAtTarget(point, true);
	const Vector3 way = point - _gun->Object().Position();
	// The height of a direction of length 1, from -1 to 1. A point 3 metres away and 4 metres
	// above the gun gives 4 / 5 = 0.8.
	Unit().Animator().SetAnimatorFloat(UnitAnimatorUtility::LookY, way.Normalized().y);
}

// Where the gun aims: at its own height if the target is so close that the shots would go into the ground.
Vector3 WeaponShootSkill::AimPoint() const
{
	const SceneObject* chest = FindChest(Target());
	const Vector3 place = Unit().Body().Position();
	if (!chest)
		return place;
	if (!IsWithinReach() || !_gun || !_gun->MuzzleFlash)
		return chest->Position();
	// Measured from the unit's own position, so part of the 5 metres may go into height, which is
	// then replaced. A chest 0.9 metres away and 1.2 metres up gives the direction (0.6, 0.8), and
	// so a point 3 metres ahead at the height of the muzzle.
	const Vector3 ahead = place + (chest->Position() - place).Normalized() * LevelAimDistance;
	return {ahead.x, _gun->MuzzleFlash->Position().y, ahead.z};
}

// A gun that the unit has dropped stays where it lies.
void WeaponShootSkill::ResetAim()
{
	// Called by several stages and again at the end of the skill, so it must bear being repeated
	// and finding no gun.
	Unit().State().ResetThreat();
	if (!_gun)
		return;
	_gun->StopAim();
	// Position and rotation go back to those kept in `OnUse`, while the scale stays as it is now.
	if (HasGun())
		_gun->Object().SetLocal({_gunInHand.Position, _gunInHand.Rotation, _gun->Object().LocalScale()});
}

// --- Shooting

Flow<WeaponShootSkill::Stage> WeaponShootSkill::Shoot()
{
	Unit().Movement().StopMove();
	for (int i = 0; i < _model.ShootLoops; ++i)
	{
		// Once lost, the hit doesn't come back within the burst. If the target evades as the
		// second of three loops starts, the second and third miss, even if it stands still by the
		// third. Evading in the middle of a loop changes nothing for that loop's bullets.
		_mustHit = _mustHit && !IsTargetEvading();
		co_await StartTrigger(_model.BulletDamage.AttackTrigger);
		co_await Seconds(_model.ShootLoopDelay);
	}
	ResetAim();
	if (IsTargetClose())
		co_return Stage::CounterAttack;
	// An empty parameter name means that the model has no such animation.
	co_return _model.ReloadAnimation.ParameterName.empty() ? Stage::End : Stage::Reload;
}

void WeaponShootSkill::Fire()
{
	// The gun may have left the hand between the start of the clip and its event.
	if (!HasGun())
		return;
	const auto damage = ConstructDamage(_model.BulletDamage);
	damage->Priority = ShootPriority;
	const ProjectileMovementConfig flight{
		.Speed = _model.ProjectileSpeed, .TurnToTargetSpeed = _model.ProjectileRotateSpeed};
	// Without a chest to follow, the bullet has no target to turn after.
	const auto target = std::make_shared<TransformProjectileTarget>(_mustHit ? FindChest(Target()) : nullptr);
	const auto movement = std::make_shared<ForwardProjectileMovement>(flight, target, MaxBulletTurn);
	if (Projectile* bullet =
			_gun->Shoot(_model.ProjectileKeyId, *damage, movement, _model.SpreadRadius, _model.SpreadDistance))
		bullet->SetHitConditions(_mustHit, Unit().Team() != UnitType::Enemy);
	// Sent for each bullet, so a burst of three that misses reports three times.
	if (!_mustHit)
		_messages.BuildMessage(Unit(), CombatMessageType::Miss, 0, &Unit());
}

Flow<WeaponShootSkill::Stage> WeaponShootSkill::Reload()
{
	SetAttackThreatProgress(Unit(), 0);
	UnitChanges meanwhile;
	meanwhile.Apply(Unit(), UnitAttribute::ReloadWeapon);
	co_await StartTrigger(_model.ReloadAnimation);
	co_await Seconds(_model.ReloadExitDelay);
	co_return Stage::End;
}

// --- Striking

Flow<WeaponShootSkill::Stage> WeaponShootSkill::StrikeBack()
{
	if (const SceneObject* chest = FindChest(Target()))
		Unit().Movement().LookAtTarget(chest->Position(), true);
	// The blow's damage isn't sent here but by the event `CheckForHit` in
	// `AnimatorEventsListener`.
	if (_counterAttack)
	{
		ThreatAnimation blow{_counterAttack->AttackTrigger};
		co_await StartThreatAnimation(Unit(), std::move(blow));
		UnitChanges meanwhile;
		meanwhile.Apply(Unit(), UnitAttribute::Waiting);
		co_await Seconds(_model.CounterAttackExitDelay);
	}
	// Others end the skill after the blow without having fired, if they came here straight from
	// aiming.
	const bool goesOn = Unit().Team() == UnitType::Player && Target()
		&& !IsDead(*Target());
	co_return goesOn ? Stage::Aim : Stage::End;
}

// --- Its target

bool WeaponShootSkill::HasGun() const { return _gun && _gun->IsEquipped(); }

bool WeaponShootSkill::IsWithinReach() const
{
	return Target() && DistanceBetweenColliders(Unit(), *Target()) <= _model.DistanceForCounterAttack;
}

bool WeaponShootSkill::IsTargetClose() const
{
	// A counter attack without a trigger has no clip to play, so it counts as none.
	return _counterAttack && !_counterAttack->AttackTrigger.ParameterName.empty() && IsWithinReach();
}

bool WeaponShootSkill::IsTargetEvading() const
{
	// A missing target counts as evading, so that the burst can't be meant to hit.
	if (!Target())
		return true;
	const IUnitAttributesState& attributes = Target()->State().Attributes();
	// For a target that floats in the air only `Evading` counts; being in the air or invulnerable
	// doesn't make the shots miss. On the ground any of the four is enough.
	return Target()->State().FloatInAir() ? attributes.Has(UnitAttribute::Evading) : attributes.HasAny(EvadeAttributes);
}

} // namespace rooftop
