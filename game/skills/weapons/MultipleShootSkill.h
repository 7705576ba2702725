#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/gadgets/WebShotSkill.h"
#include "game/skills/weapons/BorrowedWeapon.h"

namespace rooftop {

// One shot after another, at the enemies found in turn, for as long as the player asks for more.
struct MultipleShootSkillModel final : ActiveSkillModel
{
	float SkillDurationScale = 0.8f; // the share of its animation that a shot waits for
	float AllowContinueAfter = 0;    // the share of a shot after which the next press counts
	int ChargesCount = 3;            // shots at most
	List<AnimatorTriggerInfo> ShootAnimations = Empty; // one for each shot; the last one repeats
	std::shared_ptr<const WeaponPreset> WeaponForEquip; // held during the skill
	List<SingleWebShootData> Shoots = Empty;

	void Check() const;
	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(MultipleShootSkillModel)
};

class MultipleShootSkill final : public AbstractActiveSkill
{
public:
	MultipleShootSkill(IUnit& unit, const MultipleShootSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool TryContinue(ButtonState button) override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	void ChooseNextTarget();
	void Fire(const SingleWebShootData& shoot);

	const MultipleShootSkillModel& _model;
	BorrowedWeapon _weapon;
	Ref<IUnit> _selectedTarget;
	int _shots = 0;
	bool _isNextWanted = false;
	double _nextCountsFrom = 0;
};

} // namespace rooftop
