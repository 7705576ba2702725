/*
 * Runs a turret from its appearance to its end. Initialize needs the services from Construct,
 * stores the model and lets a range sphere grow; when that is done, Tick may aim and shoot. Tick
 * also adds up the turret's own time, on which the pause between shots, the shrinking of the
 * sphere and the end of its life depend. Destroy may add a last blow to the enemies in range
 * before the object goes.
 */
#include "game/skills/gadgets/StunTurret.h"

#include "base/AssertUtils.h"
#include "base/container/Container.h"
#include "engine/assets/ContentRule.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "engine/tween/ObjectTweens.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/Projectile.h"
#include "game/core/IAssetDatabase.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "studio/effects/EffectInvoker.h"
#include "studio/effects/EffectPreset.h"

namespace rooftop {

DESCRIBE_DERIVED(StunTurretModel, SummonModel, Lifetime, RotationSpeed, ShotRange, ShotDelay, MaxShotAngleError,
	BreakPriority, IsDetonationEnabled, NonShootableAttributesSet, RangeSphereId, SphereAppearanceTime,
	SphereDisappearanceTime, SpawnEffect, DetonationEffect, ShotWeb, DetonationDamage)
RULE(StunTurretModel, SpawnEffect, Names("pool"))
DESCRIBE_DERIVED(StunTurret, Component, TurretHead, LeftCannon, RightCannon, EffectInvoker, TurretCollider)

void StunTurretModel::Check() const
{
	// With the default 0.5 and 0.5 a lifetime must be at least 1; a shorter one would start to
	// shrink the sphere while it still grows.
	AssertUtils::GreaterOrEqual(
		Lifetime, "Lifetime", SphereAppearanceTime + SphereDisappearanceTime, "the time in which the sphere comes and goes");
}

void StunTurret::Construct(const IPlayerProvider& players, const IAssetDatabase& assets, EffectsPoolsManger& effects)
{
	_players = &players;
	_assets = &assets;
	_effects = &effects;
}

void StunTurret::Initialize(std::shared_ptr<const StunTurretModel> model)
{
	_model = std::move(model);
	ShowRange();
	PlayEffect(*_effects, _model->SpawnEffect, Object().Position());
}

void StunTurret::ShowRange()
{
	_rangeSphere = Scenes::Current().Instantiate(*_assets->GetGameObject(_model->RangeSphereId),
		{.Parent = &Object(), .Position = Object().Position(), .Rotation = Quaternion::Identity});
	// The sphere is the turret's child, so its local scale is multiplied by the turret's. For a
	// range of 10 and a turret scaled by 2 it becomes 20 / 2 = 10. No axis of the turret's scale
	// may be 0.
	const Vector3& scale = Object().WorldScale();
	const float width = 2 * _model->ShotRange;
	_rangeSphere->SetLocalScale(Vector3::Zero);
	ObjectTweens::ScaleTo(*_rangeSphere, {width / scale.x, width / scale.y, width / scale.z}, _model->SphereAppearanceTime)
		.SetEase(Ease::InOutQuad)
		.OnComplete([this] { _isActive = true; });
}

void StunTurret::HideRange()
{
	_isDestroying = true;
	_isActive = false;
	ObjectTweens::ScaleTo(*_rangeSphere, Vector3::Zero, _model->SphereDisappearanceTime).SetEase(Ease::InOutQuad);
}

void StunTurret::Tick(float deltaTime)
{
	_time += deltaTime;
	// With a lifetime of 10 and 0.5 for the sphere, shooting stops at 9.5.
	if (!_isDestroying && _time + _model->SphereDisappearanceTime >= _model->Lifetime)
		HideRange();
	IUnit* player = _isActive ? _players->Player() : nullptr;
	const IUnit* target = player ? FindTarget(*player) : nullptr;
	// TurnTo stands before the delay check so that the turret keeps following its target between
	// shots.
	if (target && TurnTo(target->Body().ColliderCenter(), deltaTime) && _time - _lastShotTime >= _model->ShotDelay)
		Shoot(*player, *target);
}

IUnit* StunTurret::FindTarget(const IUnit& player) const
{
	// The order of the sets outweighs distance: an enemy 9 metres away whom the first set allows
	// is taken before one at 2 metres whom only the second allows.
	for (const List<UnitAttribute>& spared : _model->NonShootableAttributesSet)
		if (IUnit* nearest = FindNearest(player, spared.Items()))
			return nearest;
	return nullptr;
}

IUnit* StunTurret::FindNearest(const IUnit& player, std::span<const UnitAttribute> spared) const
{
	IUnit* nearest = nullptr;
	float shortest = _model->ShotRange;
	for (const Ref<IUnit>& enemy : player.CombatManager().EnemyAround())
	{
		// A vanished enemy gets a distance that fails the next test, so its state is not read.
		const float distance = enemy ? Distance(enemy->Body().Position(), Object().Position()) : shortest;
		if (distance >= shortest || enemy->State().Attributes().HasAny(spared))
			continue;
		nearest = enemy.Get();
		shortest = distance;
	}
	return nearest;
}

// Turns to the point, and answers whether the turret aims well enough to shoot.
bool StunTurret::TurnTo(const Vector3& point, float deltaTime)
{
	const Vector3 way = point - TurretHead->Position();
	if (way != Vector3::Zero)
		TurretHead->SetRotation(
			RotateTowards(TurretHead->Rotation(), Quaternion::Look(way), _model->RotationSpeed * deltaTime));
	// Measured after the turn, so a shot can follow in the same tick.
	return Angle(TurretHead->Forward(), way) < _model->MaxShotAngleError;
}

void StunTurret::Shoot(IUnit& player, const IUnit& target)
{
	_lastShotTime = _time;
	const SceneObject& muzzle = _shotCount++ % 2 == 0 ? *RightCannon : *LeftCannon;
	const auto damage = ConstructDamage(_model->ShotWeb.Damage, player, _model->BreakPriority);
	const Projectile& web = Fire(_model->ShotWeb, *damage, muzzle, target);
	// Without this the web could hit the turret that fires it.
	if (web.Collider && TurretCollider)
		TurretCollider->Ignore(*web.Collider);
}

void StunTurret::Destroy()
{
	if (_model->IsDetonationEnabled)
		Detonate();
	Object().Destroy();
}

void StunTurret::Detonate()
{
	EffectInvoker->PlayEffect(_model->DetonationEffect.get());
	// A disarmed turret still shows the effect but sends no damage.
	IUnit* player = _isArmed ? _players->Player() : nullptr;
	if (!player)
		return;
	std::vector<Ref<IUnit>> around;
	for (const Ref<IUnit>& enemy : player->CombatManager().EnemyAround())
		if (enemy && Distance(enemy->Body().Position(), Object().Position()) < _model->ShotRange)
			around.push_back(enemy);
	if (!around.empty())
		player->CombatManager().SendDamage(
			*ConstructDamage(_model->DetonationDamage, *player, _model->BreakPriority), around);
}

} // namespace rooftop
