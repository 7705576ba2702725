/*
 * Builds damage in a hero's name, launches a homing projectile from a muzzle and shows a pooled
 * effect at a point. Fire doesn't read the damage inside the shot data but takes it separately, so
 * a caller can pass one made by ConstructDamage. The functions keep no state between calls.
 */
#include "game/skills/gadgets/SummonShots.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/ProjectileMovements.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/IActiveSkill.h"
#include "game/units/IUnit.h"
#include "studio/effects/EffectsPoolsManger.h"

namespace rooftop {

DESCRIBE(StunTurretShotData, SpawnSound, ProjectileKeyId, ProjectileSpeed, ProjectileRotationSpeed, Damage)

std::shared_ptr<DamageObject> ConstructDamage(const DamageObject& baseDamage, IUnit& hero, int priority)
{
	// The inflictor and the priority go on a copy, so one configured damage can serve many shots.
	auto damage = baseDamage.Copy();
	damage->Inflictor = hero;
	damage->Priority = priority;
	return damage;
}

Projectile& Fire(const StunTurretShotData& shot, const DamageObject& damage, const SceneObject& muzzle, const IUnit& target)
{
	GlobalAudioPlayer::PlaySFXAtPosition(shot.SpawnSound, muzzle.Position());
	Projectile* projectile = SpawnProjectile(shot.ProjectileKeyId, damage);
	if (!projectile)
		throw KeyNotFoundException(Format("Projectile with key {0} not found!", shot.ProjectileKeyId));
	const IUnitBody& body = target.Body();
	// The offset is half the height: a body 1.8 high is aimed at 0.9 above its transform.
	const auto middle = std::make_shared<TransformProjectileTarget>(body.Transform(), Vector3::Up * (body.Height() / 2));
	projectile->SetMovement(std::make_shared<AimProjectileMovement>(
		ProjectileMovementConfig{.Speed = shot.ProjectileSpeed, .TurnToTargetSpeed = shot.ProjectileRotationSpeed}, middle));
	projectile->StartMovement(muzzle.Position(), muzzle.Forward(), true);
	return *projectile;
}

void PlayEffect(EffectsPoolsManger& effects, std::string_view effect, const Vector3& position)
{
	effects.RetrieveElement<EffectPoolableElement>(EffectSelector(effect),
		[&](EffectPoolableElement& element) { element.Object().SetPosition(position); });
}

} // namespace rooftop
