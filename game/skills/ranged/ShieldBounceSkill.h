#pragma once

#include "game/skills/active/AbstractActiveSkill.h"
#include "game/skills/ranged/ThrownShield.h"

namespace rooftop {

// Throws a shield that bounces from one enemy to the next. It only hits those whom it bounces off.
struct ShieldBounceSkillModel final : ThrowShieldSkillModel
{
	int MinTargetsCount = 2; // after these the player may call the shield back
	int MaxTargetsCount = 6;
	float ShieldBounceMaxDistance = 20; // metres from one enemy to the next

	ShieldBounceSkillModel() { LongAttackCheckTime = 0.1f; }

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ShieldBounceSkillModel)
};

class ShieldBounceSkill final : public AbstractActiveSkill
{
public:
	ShieldBounceSkill(IUnit& unit, const ShieldBounceSkillModel& model, const IConfigProviderService& configs)
		: AbstractActiveSkill(unit, model, configs), _model(model) {}

	bool TryContinue(ButtonState button) override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void FinalizeSkill() override;
	void AnimatorEventsListener(std::string_view event) override;

	Flow<> Fly();
	Flow<> Bounce();
	TargetPositionProvider Aim() const;
	IUnit* FindClosest(bool butForHit) const;

	const ShieldBounceSkillModel& _model;

	Ref<ThrownShield> _shield;
	Ref<IUnit> _selectedTarget; // the enemy to whom the shield flies now
	std::vector<Ref<IUnit>> _hitTargets;
	bool _allowContinue = false;
	bool _isFlying = false;
};

} // namespace rooftop
