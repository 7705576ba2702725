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
	AnimatorTriggerInfo DropAnimation;   // its clip tells "throw"; without one it is done at once
	float DropForce = 0;                 // of the throw
	float DropVerticalForce = 0;         // how far up it goes, where ahead is 1
	AnimatorTriggerInfo PickUpAnimation; // its clip tells "pickUp"; the same
	bool PickUpStrangeWeapon = false;    // also what others have lost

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

// He gives up on one that he can't get to.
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

	Ref<WeaponController> _weapon;     // that he goes to
	Ref<WeaponController> _unreachable;
};

} // namespace rooftop
