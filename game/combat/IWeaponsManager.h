#pragma once

#include "base/Ref.h"
#include "base/events/Event.h"

#include <memory>
#include <span>

namespace rooftop {

class SceneObject;
class WeaponController;
struct Vector3;
struct WeaponPreset;

// The weapons in a unit's hands, the last one on top, and those that lie around it.
class IWeaponsManager
{
public:
	virtual ~IWeaponsManager() = default;

	// The new one, and the one before, which may be null.
	virtual const Event<WeaponController*, WeaponController*>& ReplaceWeapon() const = 0;
	virtual const Event<WeaponController&>& Dropped() const = 0;

	virtual bool IsEquipped() const = 0;
	virtual WeaponController* CurrentWeapon() const = 0;
	virtual WeaponController* LastDroppedWeapon() const = 0;
	virtual std::span<const Ref<WeaponController>> WeaponsAround() const = 0;

	virtual void EquipWeapon(std::shared_ptr<const WeaponPreset> weapon) = 0;
	virtual void EquipWeapon(WeaponController& weapon) = 0; // picks it up

	// Answers the one that now lies there; null if there was none or it was destroyed.
	virtual WeaponController* DropCurrentWeapon(bool destroy, const Vector3& force, bool startTriggers) = 0;
	virtual void CleanDroppedWeapon() = 0;

	virtual void SetWeaponsVisibility(bool isVisible) = 0;

	// For what is thrown: a copy of the template as it lies in that hand.
	virtual SceneObject& InstanceEmptyPrefabInHand(SceneObject& hand, const SceneObject& prefab) = 0;
};

} // namespace rooftop
