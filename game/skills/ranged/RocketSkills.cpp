/*
 * Fires rockets from the unit's bones when its clips send events. The sequences only turn the unit
 * and play attacks; AnimatorEventsListener chooses the bones and the damage, and Fire builds a
 * shot and its aim, launches it and then gives the projectile its splash and explosion. The first
 * skill plays one attack after another as taps come in, with counters that TryContinue, the
 * sequence and the listener share. The second plays a single clip and scatters its rockets around
 * the target.
 */
#include "game/skills/ranged/RocketSkills.h"

#include "base/random/IRandomService.h"
#include "base/random/RandomServiceProvider.h"
#include "engine/scene/SceneObject.h"
#include "game/city/ICar.h"
#include "game/movement/ButtonState.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/skills/ranged/FireShot.h"
#include "game/skills/steps/AnimationStates.h"
#include "game/skills/steps/TurnStates.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "game/units/StatsUtility.h"
#include "game/units/UnitSkin.h"
#include "studio/effects/EffectPreset.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(RocketConfig, PoolableElementPreset, ExplosionSkinnedEffect, SplashExplosionSkinnedEffect, Lifetime, ProjectileScale,
	ProjectileSpeed, ProjectileSpeedInSlowMotion, ProjectileRotationSpeed)
DESCRIBE(ProjectileSpawnConfig, EventName, SpawnBones, ProjectileConfig)
DESCRIBE_DERIVED(RocketShootSkillModel, ActiveSkillModel, Combo, AnimationDurationScale, SpawnConfigs, CarBodyOffset,
	HasSplash, SplashRadius)
MAKES(RocketShootSkillModel, RocketShootSkill)
DESCRIBE_DERIVED(RocketRainSkillModel, ActiveSkillModel, ProjectileExplosionEffect, ProjectileLifetime, ProjectileKeyId,
	ProjectileScale, ProjectileSpeed, ProjectileRotationSpeed, ProjectileExtraRotationWithNoTarget, HasSplash, SplashRadius,
	RocketSpreadRadius, RightRocketShootAnimationEvent, LeftRocketShootAnimationEvent, BothRocketsShootAnimationEvent, Combo)
MAKES(RocketRainSkillModel, RocketRainSkill)

static float ExtraSplash(IActiveSkill& skill) { return skill.StatsStorage().GetStat(StatsUtility::RocketShootSplashRadius); }

// --- Tap by tap

void RocketShootSkill::OnUse(ButtonState)
{
	// Reset before the sequence starts, which reads the counters.
	_currentAttack = _requestedShots = 0;
	// The press that started the skill isn't remembered, so letting that button go doesn't count
	// as another tap.
	_isPressed = false;
	TryInitTarget(FoundTarget());
	StartSkillSequence();
}

bool RocketShootSkill::TryContinue(ButtonState button)
{
	if (button == ButtonState::Press)
		_isPressed = true;
	// A tap is a press and then a release. The exchange forgets the press, so each one counts
	// once, and a release without a press is refused.
	if (button != ButtonState::Release || !std::exchange(_isPressed, false))
		return false;
	++_requestedShots;
	return true;
}

Flow<> RocketShootSkill::SkillSequence()
{
	TurnToAim();
	// The first attack needs no further tap, as 0 >= 0. Two more taps allow the attacks 0, 1 and
	// 2. The test comes when a clip ends, so a tap has to arrive before that; taps beyond the
	// length of the combo change nothing.
	for (; _requestedShots >= _currentAttack && _currentAttack < _model.Combo.Attacks.Count(); ++_currentAttack)
	{
		const bool isLast = _currentAttack == _model.Combo.Attacks.Count() - 1;
		const float scale = isLast ? _model.AnimationDurationScale : 1;
		co_await Play<PlayAnimation>(_model.Combo.Attacks[_currentAttack].AttackTrigger, scale);
	}
}

// There are three cases: a chase with a car, a chase whose car is gone, and no chase. In the
// second the unit doesn't turn at all, rather than turn to some enemy.
void RocketShootSkill::TurnToAim()
{
	if (_car && *_car)
		StateMachine().Enter<TurnToTarget>(&(*_car)->Body());
	else if (!_car)
		StateMachine().Enter<TurnToTarget>(FirstFound());
}

// A found unit may have ceased to exist since the search, so empty references are passed over.
// Gives null if none is left.
IUnit* RocketShootSkill::FirstFound() const
{
	const auto first = std::ranges::find_if(FoundTargets(), [](const Ref<IUnit>& unit) { return unit.Get() != nullptr; });
	return first == FoundTargets().end() ? nullptr : first->Get();
}

void RocketShootSkill::AnimatorEventsListener(std::string_view event)
{
	// Several configs may name the same event, and then all of them fire. After the last attack
	// the index equals the count, so an event that comes late must not reach Fire, which takes the
	// attack by that index.
	for (const ProjectileSpawnConfig& spawn : _model.SpawnConfigs)
		if (spawn.EventName == event && _currentAttack < _model.Combo.Attacks.Count())
			for (HumanBone bone : spawn.SpawnBones)
				Fire(spawn.ProjectileConfig, bone);
}

void RocketShootSkill::Fire(const RocketConfig& rocket, HumanBone from)
{
	const auto skin = Unit().Skin().CharacterSkinId();
	const Shot shot{.Projectile = rocket.PoolableElementPreset.GetPreset(skin),
		.From = {.Bone = from},
		.Speed = _car ? rocket.ProjectileSpeedInSlowMotion : rocket.ProjectileSpeed,
		.RotationSpeed = rocket.ProjectileRotationSpeed,
		.Lifetime = rocket.Lifetime,
		.Scale = rocket.ProjectileScale};
	// In a chase the aim stays empty unless the car still exists, so the rockets don't switch to
	// an enemy.
	ShotAim aim = _car ? ShotAim() : MeantFor(FirstFound());
	if (_car && *_car)
		aim = {.Thing = (*_car)->Body(), .Offset = _model.CarBodyOffset};
	const DamageObject& attack = _model.Combo.Attacks[_currentAttack];
	Projectile* fired = FireShot(Unit(), shot, *ConstructDamage(attack), aim);
	// Without a projectile there is nothing to give a splash or an effect to.
	if (!fired)
		return;
	// The stat can switch the splash on by itself as well as widen it: with HasSplash off, a
	// SplashRadius of 2 and a stat of 1.5, the rocket hits within 3.5. The explosion's effect
	// follows the same decision.
	const float extraSplash = ExtraSplash(*this);
	const bool hasSplash = _model.HasSplash || extraSplash > 0;
	if (hasSplash)
		fired->SetSplash(ConstructDamage(attack), _model.SplashRadius + extraSplash);
	const SkinnedEffectPreset& effects = hasSplash ? rocket.SplashExplosionSkinnedEffect : rocket.ExplosionSkinnedEffect;
	// A skin without a preset leaves the projectile's effect as it was.
	if (const auto& explosion = effects.GetPreset(skin))
		fired->SetExplosionEffect(explosion->Effect);
}

// --- All at once

// In a fight the skill needs an enemy.
bool RocketRainSkill::IsAvailable(std::string_view family, ButtonState button)
{
	// Outside a fight it may be used with nobody found; Fire then shoots along the unit's own
	// direction.
	return AbstractActiveSkill::IsAvailable(family, button) && (FoundTarget() || !Unit().State().InBattle().Value());
}

Flow<> RocketRainSkill::SkillSequence()
{
	// The turn is awaited, so the clip and its events begin only after it.
	co_await Play<TurnToTarget>(Target());
	co_await StartTrigger(_model.Combo.SingleAnimation);
}

void RocketRainSkill::AnimatorEventsListener(std::string_view event)
{
	// Check() asks for two attacks, which the indexes below rely on. The event for both hands
	// fires two rockets, and each carries the second attack.
	const List<DamageObject>& attacks = _model.Combo.Attacks;
	if (event == _model.RightRocketShootAnimationEvent)
		Fire(HumanBone::RightHand, attacks[0]);
	else if (event == _model.LeftRocketShootAnimationEvent)
		Fire(HumanBone::LeftHand, attacks[0]);
	else if (event == _model.BothRocketsShootAnimationEvent)
		for (HumanBone hand : {HumanBone::RightHand, HumanBone::LeftHand})
			Fire(hand, attacks[1]);
}

void RocketRainSkill::Fire(HumanBone hand, const DamageObject& attack)
{
	const Shot shot{.Projectile = _model.ProjectileKeyId, .From = {.Bone = hand}, .Speed = _model.ProjectileSpeed,
		.RotationSpeed = _model.ProjectileRotationSpeed, .Lifetime = _model.ProjectileLifetime, .Scale = _model.ProjectileScale};
	ShotAim aim;
	IUnit* target = Target();
	if (target)
	{
		// Each rocket gets its own random point on the level of the target's position. With a
		// spread of 3, a point (0.5, -0.2) of the circle moves the aim by 1.5 along x and -0.6
		// along z.
		const Vector2 aside = RandomServiceProvider::GetDefault()->InsideUnitCircle() * _model.RocketSpreadRadius;
		aim.Unit = target;
		aim.Place = target->Body().Position() + Vector3(aside.x, 0, aside.y);
		// A skin may lack this bone; the aim then keeps its default direction.
		if (const SceneObject* from = Unit().Skin().GetBone(hand))
			aim.Ahead = from->Forward();
	}
	else
		aim.Ahead = Unit().Body().Transform().Rotation()
			* Quaternion::FromEuler(_model.ProjectileExtraRotationWithNoTarget) * Vector3::Forward;
	Projectile* fired = FireShot(Unit(), shot, *ConstructDamage(attack), aim);
	if (!fired)
		return;
	// Here the stat only widens a splash that the model already has, and a rocket without a target
	// gets none.
	if (target && _model.HasSplash)
		fired->SetSplash(ConstructDamage(attack), _model.SplashRadius + ExtraSplash(*this));
	fired->SetExplosionEffect(_model.ProjectileExplosionEffect);
}

} // namespace rooftop
