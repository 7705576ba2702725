#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/units/AnimatorTriggerInfo.h"

namespace rooftop {

class WeaponController;

// Picks up a weapon. A hero takes what lies around him, and throws away what he holds. Everybody else goes to the one that he
// lost.
struct WeaponInteractionSkillModel final : ActiveSkillModel
{
	AnimatorTriggerInfo DropAnimation;   // its event "throw" drops the weapon; without an animation it drops at once
	float DropForce = 0;                 // of the throw
	float DropVerticalForce = 0;         // speed upwards, where the speed ahead is 1
	AnimatorTriggerInfo PickUpAnimation; // its event "pickUp" takes the weapon; without an animation it is taken at once
	bool PickUpStrangeWeapon = false;    // the unit also takes weapons that others have lost

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(WeaponInteractionSkillModel)
};

class WeaponInteractionSkill : public AbstractActiveSkill
{
public:
	WeaponInteractionSkill(IUnit& unit, const WeaponInteractionSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool IsAvailable(std::string_view family, ButtonState button) override;

protected:
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	Flow<> PickUp();
	virtual WeaponController* FindWeapon() const; // null if there is none to pick up

	const WeaponInteractionSkillModel& _model;

private:
	Flow<> Act(AnimatorTriggerInfo animation, void (WeaponInteractionSkill::*act)());
	bool CanPickUpStrangeWeapon() const;
	void DropWeapon();
	void PickUpWeapon();
};

// Walks to the weapon first, and gives up if there is no way to it.
class BotWeaponInteractionSkill final : public WeaponInteractionSkill
{
public:
	using WeaponInteractionSkill::WeaponInteractionSkill;

	bool IsAvailable(std::string_view family, ButtonState button) override;

private:
	Flow<> SkillSequence() override;
	void FinalizeSkill() override { _weapon = nullptr; }
	WeaponController* FindWeapon() const override;

	Flow<bool> WalkToWeapon();
	bool IsWithinReach(const WeaponController& weapon) const;

	Ref<WeaponController> _weapon;     // the weapon that the unit walks to
	Ref<WeaponController> _unreachable;
};

} // namespace rooftop
