/*
 * Fires a series of shots that goes on only while the player presses again. SkillSequence plays
 * one animation for each shot, and TryContinue sets the flag that lets its loop go round once
 * more. The projectiles leave in AnimatorEventsListener, when the animation reaches an event that
 * the model names. Between shots the target changes, and Fire aims at whoever is selected at that
 * moment.
 */
#include "game/skills/weapons/MultipleShootSkill.h"

#include "base/AssertUtils.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/IWeaponsManager.h"
#include "game/combat/WeaponPreset.h"
#include "game/core/GameTime.h"
#include "game/core/TryTo.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/Makes.h"
#include "game/skills/ranged/FireShot.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitSkin.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(MultipleShootSkillModel, ActiveSkillModel, SkillDurationScale, AllowContinueAfter, ChargesCount,
	ShootAnimations, WeaponForEquip, Shoots)
MAKES(MultipleShootSkillModel, MultipleShootSkill)

void MultipleShootSkillModel::Check() const { AssertUtils::IsValidArg(!ShootAnimations.IsEmpty(), "ShootAnimations"); }

void MultipleShootSkill::OnUse(ButtonState)
{
	_selectedTarget = FoundTarget();
	_shots = 0;
	// The press that starts the skill also pays for the first shot.
	_isNextWanted = true;
	_weapon.Equip(Unit(), _model.WeaponForEquip);
	TryInitTarget(_selectedTarget.Get());
	Unit().Movement().StopMove();
	StartSkillSequence();
}

bool MultipleShootSkill::TryContinue(ButtonState button)
{
	// A press that comes too early is refused and not stored, so the player has to press again.
	if (!IsAmong(button, UseTrigger()) || GameTime() < _nextCountsFrom)
		return false;
	_isNextWanted = true;
	return true;
}

Flow<> MultipleShootSkill::SkillSequence()
{
	while (_isNextWanted && _shots < _model.ChargesCount)
	{
		// Cleared before the waits, so that a press during this shot asks for the next one.
		_isNextWanted = false;
		if (_selectedTarget)
			Unit().Movement().LookAtTarget(_selectedTarget->Body().ColliderCenter(), true);
		co_await NextPhysicsStep();
		// With two animations, shots 0, 1 and 2 play animations 0, 1 and 1.
		const float duration =
			Unit().Animator().SetTrigger(_model.ShootAnimations[std::min(_shots, _model.ShootAnimations.Count() - 1)]);
		// For an animation of 1 second, a share of 0.5 and a scale of 0.8, presses count from 0.5
		// seconds on, and the loop decides at 0.8 whether to go on.
		_nextCountsFrom = GameTime() + duration * _model.AllowContinueAfter;
		co_await Seconds(duration * _model.SkillDurationScale);
		// Must come before the choice of a target, which uses the count as its index. With two
		// targets found, the second shot goes to index 1 and the third to index 0.
		++_shots;
		ChooseNextTarget();
	}
}

// The targets take turns. If the next one is gone by then, that shot and all after it are for nobody.
void MultipleShootSkill::ChooseNextTarget()
{
	const std::span<const Ref<IUnit>> found = FoundTargets();
	if (!_selectedTarget || found.empty())
		return;
	_selectedTarget = found[static_cast<std::size_t>(_shots) % found.size()];
	TryInitTarget(_selectedTarget.Get());
}

void MultipleShootSkill::AnimatorEventsListener(std::string_view event)
{
	// Entries that share an event name all fire on that event.
	for (const SingleWebShootData& shoot : _model.Shoots)
		if (shoot.EventName == event)
		{
			TryTo("fire a shot", [&] { Fire(shoot); });
			GlobalAudioPlayer::PlaySFXAtPosition(shoot.SpawnSound, Unit().Body().Position());
		}
}

void MultipleShootSkill::Fire(const SingleWebShootData& shoot)
{
	const Shot shot{.Projectile = shoot.ProjectileKeyId, .From = shoot.SpawnAnchor, .Speed = shoot.ProjectileSpeed,
		.RotationSpeed = shoot.ProjectileRotationSpeed};
	ShotAim aim = AimAt(_selectedTarget.Get());
	aim.Ahead = Unit().Body().Forward();
	if (!FireShot(Unit(), shot, *ConstructDamage(shoot.Damage), aim))
		throw KeyNotFoundException(Format("Projectile with key {0} not found!", shoot.ProjectileKeyId));
	const bool isFromGun = shoot.SpawnAnchor.UseWeapon && Unit().Weapons().IsEquipped(); // guns have their own muzzle flash
	const SceneObject* muzzle = Unit().Skin().GetBone(shoot.SpawnAnchor.Bone);
	if (!isFromGun && muzzle && !shoot.MuzzleFlashNameId.IsMissingOrEmpty())
		Unit().Skin().ShowEffect(shoot.MuzzleFlashNameId, muzzle->Position());
}

void MultipleShootSkill::FinalizeSkill()
{
	_selectedTarget = nullptr;
	_weapon.Remove(Unit(), false);
}

} // namespace rooftop
