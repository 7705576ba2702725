#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/models/ComboModel.h"
#include "game/skills/weapons/BorrowedWeapon.h"

namespace rooftop {

// A weapon appears in the unit's hand, fires or strikes at one target, and vanishes.
struct EquipAndShootSkillModel final : ActiveSkillModel
{
	std::shared_ptr<const WeaponPreset> WeaponForEquip;
	ComboModel ShootCombo; // its single animation, and an attack for each shot or blow
	std::string EquipEvent = "equipWeapon";
	std::string UnequipEvent = "unequipWeapon";

	// The unit first slides to a target that is farther away than `DistanceToSlide`, in so many seconds.
	bool ShouldSlideToTarget = false;
	AnimatorTriggerInfo SlideTriggerInfo;
	float DistanceToSlide = 0; // metres between the bodies
	float SlideDuration = 0;

	bool AddEvasion = false;   // nobody can hit the unit meanwhile
	float SpreadRadius = 0;    // how far shots stray
	float SpreadDistance = 0;  // at this distance
	PoolableElementId ProjectileKeyId;
	float ProjectileSpeed = 0;
	float ProjectileRotateSpeed = 0; // how quickly shots turn after their target

	void Check() const { ShootCombo.CheckHasAttacks(1); }
	float AttackImpact() const override { return ShootCombo.Damage(); }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(EquipAndShootSkillModel)
};

class EquipAndShootSkill final : public AbstractActiveSkill
{
public:
	EquipAndShootSkill(IUnit& unit, const EquipAndShootSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { _weapon.Remove(Unit(), true); }
	void AnimatorEventsListener(std::string_view event) override;

	Flow<> SlideToTarget();
	void Shoot();
	void StrikeTarget();
	const DamageObject* TakeNextAttack(); // null after the last one
	std::shared_ptr<DamageObject> DamageOf(const DamageObject& attack);

	const EquipAndShootSkillModel& _model;
	BorrowedWeapon _weapon;
	int _attackIndex = 0;
};

} // namespace rooftop
