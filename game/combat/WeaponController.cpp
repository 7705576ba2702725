/*
 * Moves a weapon between hand and ground, and turns a shot into a projectile with its flash and
 * sound. While it is held, its body is kinematic and its colliders are off; once let go, it is
 * detached and physics takes over. Without a preset ShootEffects() does nothing, and without a
 * camera no shot sounds far. PutInHand() neither sets the preset nor marks the new weapon as
 * equipped.
 */
#include "game/combat/WeaponController.h"

#include "engine/animation/HumanBone.h"
#include "engine/cameras/Camera.h"
#include "engine/physics/BoxCollider.h"
#include "engine/physics/Rigidbody.h"
#include "engine/physics/SphereCollider.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/combat/Projectile.h"
#include "game/combat/WeaponPreset.h"
#include "game/combat/weapons/WeaponLaser.h"
#include "game/units/UnitSkin.h"
#include "studio/pools/PoolsManager.h"

namespace rooftop {

DESCRIBE_DERIVED(WeaponController, Component, Rigidbody, BodyCollider, DetectTrigger, Laser, MuzzleFlash)

// Also for one that is put into a hand before it is first active.
void WeaponController::FindParts()
{
	// Looks only for parts that are still empty, so those assigned beforehand win and the call can
	// be repeated.
	if (!Rigidbody)
		Rigidbody = Object().Find<rooftop::Rigidbody>();
	if (!BodyCollider)
		BodyCollider = Object().Find<BoxCollider>();
	if (!DetectTrigger)
		DetectTrigger = Object().Find<SphereCollider>();
}

void WeaponController::SetPreset(std::shared_ptr<const WeaponPreset> preset)
{
	_preset = std::move(preset);
	// Reads the preset at once, so a weapon with a laser must not be given null.
	if (Laser)
		Laser->MaxDistance = _preset->LaserMaxDistance;
}

void WeaponController::SetCamera(const Camera* camera) { _camera = camera; }

void WeaponController::SetIsEquipped(bool isEquipped)
{
	// A weapon starts unequipped, so passing false to a new one ends here and doesn't detach it.
	if (isEquipped == _isEquipped)
		return;
	_isEquipped = isEquipped;
	FindParts();
	// Equipping leaves the parent alone; attaching the weapon to a hand is up to the caller.
	if (!isEquipped)
		Object().SetParent(nullptr);
	if (Rigidbody)
	{
		Rigidbody->IsKinematic = isEquipped;
		Rigidbody->UsesGravity = !isEquipped;
	}
	for (const Ref<Collider>& collider : {BodyCollider, DetectTrigger})
		if (collider)
			collider->SetEnabled(!isEquipped);
}

Projectile* WeaponController::Shoot(PoolableElementId id, const DamageObject& damage,
	std::shared_ptr<IProjectileMovement> movement, const Vector3& from, const Quaternion& rotation)
{
	Projectile* projectile = SpawnProjectile(id, damage);
	// Ends before the effects, so a shot without a projectile neither flashes nor bangs.
	if (!projectile)
		return nullptr;
	projectile->SetMovement(std::move(movement)).StartMovement(from, rotation, true);
	ShootEffects();
	return projectile;
}

void WeaponController::ShootEffects() const
{
	// MuzzleFlash also gives the place of the sound, so without it the shot is silent too. A
	// missing pool or flash id below costs only the flash.
	if (!_preset || !MuzzleFlash)
		return;
	const Vector3 muzzle = MuzzleFlash->Position();
	if (PoolsManager* pools = PoolsManager::Instance().Get(); pools && !_preset->MuzzleFlashId.IsMissing())
		pools->RetrieveElement<ProgressivePoolObject>(_preset->MuzzleFlashId,
			[&](ProgressivePoolObject& flash) { flash.Object().Place(muzzle, MuzzleFlash->Rotation()); });

	// At 30, a muzzle 31 metres from the camera gets the far sound and one at exactly 30 the near
	// one. The default of -1 fails the first test.
	const float farDistance = _preset->DistanceToCameraForShootSoundFar;
	const bool isFar = farDistance > 0 && _camera && Distance(_camera->Object().Position(), muzzle) > farDistance;
	GlobalAudioPlayer::PlaySFXAtPosition(isFar ? _preset->ShootSoundFar : _preset->ShootSound, muzzle);
}

static SceneObject* FindHand(const UnitSkin& skin, const std::string& bone, HumanBone hand)
{
	return bone.empty() ? skin.GetBone(hand) : skin.GetBone(bone);
}

WeaponController* PutInHand(const WeaponPreset& kind, const UnitSkin& skin, float scale)
{
	// The equip types are single bits and may be combined. Two-handed is tried first, then left,
	// then right: Left and Right together, 1 | 2 = 3, take the left template. Hands alone finds
	// none and ends in null.
	const auto takes = [&](WeaponEquipType hands) { return static_cast<int>(kind.EquipType) & static_cast<int>(hands); };
	std::shared_ptr<const SceneObject> prefab;
	SceneObject* hand = FindHand(skin, kind.RightHandBone, HumanBone::RightHand);
	if (takes(WeaponEquipType::TwoHanded))
		prefab = kind.WeaponTwoHanded;
	else if (takes(WeaponEquipType::Left))
	{
		prefab = kind.WeaponLeftHand;
		hand = FindHand(skin, kind.LeftHandBone, HumanBone::LeftHand);
	}
	else if (takes(WeaponEquipType::Right))
		prefab = kind.WeaponRightHand;
	// Tested before anything is created, so a failure leaves no stray object in the scene.
	if (!prefab || !hand || !prefab->Find<WeaponController>())
		return nullptr;

	SceneObject& object = Scenes::Current().Instantiate(*prefab);
	object.SetLocalScale(object.LocalScale() * scale);
	object.SetParent(hand);
	// The template's position and rotation count from the hand, so they are set after the parent.
	// The scale is kept as it stands by now, since it already includes the factor.
	object.SetLocal({prefab->LocalPosition(), prefab->LocalRotation(), object.LocalScale()});
	return object.Find<WeaponController>();
}

} // namespace rooftop
