#pragma once

#include "game/combat/DamageObject.h"
#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/weapons/BorrowedWeapon.h"
#include "game/units/AnimatorEventName.h"

namespace rooftop {

struct WeaponPreset;
using WeaponPresetBySkin = PresetBySkin<std::shared_ptr<const WeaponPreset>>;
using SkinnedWeaponPreset = SkinnedPreset<std::shared_ptr<const WeaponPreset>>;

// Picks up a stone and throws it.
struct StoneThrowSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo EquipAnimation;
	AnimatorEventName EquipEventName; // sent when the stone is in the unit's hand
	rooftop::SkinnedWeaponPreset SkinnedWeaponPreset;
	AnimatorTriggerInfo ThrowStoneAnimation;
	AnimatorEventName ThrowStoneEventName; // sent when the stone leaves the hand
	HumanBone TargetBone = HumanBone::Chest;
	DamageObject SentDamage;
	DamageObject SplashDamage; // for everybody around the one whom it hits
	float SplashRadius = 0;
	SkinnedPoolableElementPreset PoolableElementPreset;
	float Lifetime = 0; // seconds until it vanishes
	float ProjectileSpeed = 0;
	float ProjectileRotationSpeed = 0; // how quickly it turns after its target
	bool DestroyOnHit = false;

	float AttackImpact() const override { return SentDamage.Damage; }
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(StoneThrowSkillModel)
};

class StoneThrowSkill final : public AbstractActiveSkill
{
public:
	StoneThrowSkill(IUnit& unit, const StoneThrowSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;
	void Throw();

	const StoneThrowSkillModel& _model;
	BorrowedWeapon _stone;
};

} // namespace rooftop
