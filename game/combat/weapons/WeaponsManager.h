/*
 * Declares the component that carries a unit's weapons and tells of changes through two events.
 * Its lists refer to weapons without keeping their objects alive, so an entry can turn empty while
 * it is listed, and whoever reads it has to test it.
 */
#pragma once

#include "game/combat/IWeaponsManager.h"
#include "game/units/UnitComponent.h"

#include <vector>

namespace rooftop {

class ICameraManager;
class IGameObjectFactory;

class WeaponsManager : public UnitComponent, public IWeaponsManager
{
public:
	void Construct(ICameraManager& cameras, IGameObjectFactory& objects);

	// Gives the new weapon, then the one before it, which is null if there was none.
	const Event<WeaponController*, WeaponController*>& ReplaceWeapon() const override { return _replaced; }
	// Told before the weapon is destroyed or listed as lost.
	const Event<WeaponController&>& Dropped() const override { return _dropped; }

	bool IsEquipped() const override { return CurrentWeapon() != nullptr; }
	WeaponController* CurrentWeapon() const override;
	WeaponController* LastDroppedWeapon() const override;
	// Looks straight into the member, so the span is invalid once a trigger or a pickup changes
	// the list.
	std::span<const Ref<WeaponController>> WeaponsAround() const override { return _around; }

	void EquipWeapon(std::shared_ptr<const WeaponPreset> weapon) override;
	void EquipWeapon(WeaponController& weapon) override;
	WeaponController* DropCurrentWeapon(bool destroy, const Vector3& force, bool startTriggers) override;
	void CleanDroppedWeapon() override;

	void SetWeaponsVisibility(bool isVisible) override;
	SceneObject& InstanceEmptyPrefabInHand(SceneObject& hand, const SceneObject& prefab) override;

	void WhenEnabled() override;
	void WhenTriggerEntered(Collider& other) override;
	void WhenTriggerLeft(Collider& other) override;

	DESCRIBED(WeaponsManager)

private:
	struct Held
	{
		Ref<WeaponController> Weapon;
		// Shared, so that skills and attributes can still be taken back when the weapon's object
		// is gone.
		std::shared_ptr<const WeaponPreset> Kind;
	};

	WeaponController* PutInHand(const WeaponPreset& kind);
	void TakeFromUnit(const WeaponPreset& kind);
	void ForgetGone();

	void ShowHold(const WeaponPreset& kind, bool startTriggers);
	void RefreshStyles();
	void AddSkills(const WeaponPreset& kind);
	void RemoveSkills(const WeaponPreset& kind);
	void ApplyAttributes();

	// Both are null until Construct, and are used without a test.
	ICameraManager* _cameras = nullptr;
	IGameObjectFactory* _objects = nullptr;
	Event<WeaponController*, WeaponController*> _replaced;
	Event<WeaponController&> _dropped;
	std::vector<Held> _held; // the last one is in use
	std::vector<Ref<WeaponController>> _lost;   // the last one was dropped last
	std::vector<Ref<WeaponController>> _around; // in reach
	Subscription _revived;
};

} // namespace rooftop
