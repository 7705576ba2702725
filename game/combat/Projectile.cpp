#include "game/combat/Projectile.h"

#include "engine/physics/Collider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/DamageObject.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IUnit.h"

namespace rooftop {

DESCRIBE_DERIVED(Projectile, ProgressivePoolObject, Rigidbody, Collider)

Projectile& Projectile::SetDamage(const DamageObject& damage)
{
	_damage = damage.Copy();
	PassThroughShooter(true);
	return *this;
}

void Projectile::PassThroughShooter(bool isIgnored)
{
	if (!_damage || !_damage->Inflictor || !Collider)
		return;
	if (rooftop::Collider* shooter = _damage->Inflictor->Body().BodyCollider())
		Collider->Ignore(*shooter, isIgnored);
}

Projectile& Projectile::SetMovement(std::shared_ptr<IProjectileMovement> movement)
{
	_movement = std::move(movement);
	if (_movement)
		_movement->SetProjectile(*this);
	return *this;
}

void Projectile::StartMovement(const Vector3& position, const Quaternion& rotation, bool stopOnHit)
{
	_stopOnHit = stopOnHit;
	Object().Place(position, rotation);
	if (Collider)
	{
		Collider->IsTrigger = true;
		Collider->SetEnabled(true);
	}
	if (_movement)
		_movement->OnMoveStart();
}

void Projectile::ForceStopMovement()
{
	if (_movement)
		_movement->OnMoveStop();
	ReturnElement();
}

void Projectile::Update()
{
	if (_movement)
		_movement->Update();
}

void Projectile::Reset()
{
	PassThroughShooter(false);
	if (Rigidbody && !Rigidbody->IsKinematic)
		Rigidbody->SetVelocity(Vector3::Zero);
	if (Collider)
	{
		Collider->IsTrigger = false;
		Collider->SetEnabled(false);
	}
	if (_movement)
		_movement->OnMoveStop();
	_damage = nullptr;
	_movement = nullptr;
}

} // namespace rooftop
