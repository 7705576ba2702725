#pragma once

#include "game/skills/ranged/CarChaseSkill.h"
#include "game/skills/ranged/ThrownShield.h"

namespace rooftop {

// Throws one shield after another, one for each press, at the enemies found. In a chase it throws one at the car.
struct ShieldRainSkillModel final : ThrowShieldSkillModel
{
	float SkillDurationScale = 0.8f; // how much of its animation a throw waits for
	float AllowContinueAfter = 0;    // the part of a throw after which the next press counts
	int ChargesCount = 3;            // throws at most
	float ShieldSpeedInSlowMotion = 180; // at the car
	Vector2 CurvePathMultipliers;    // metres ahead and aside by which it swings out to enemies who aren't ahead

	std::shared_ptr<IActiveSkill> CreateSkill(IUnit& unit, Container& services) const override;

	DESCRIBED(ShieldRainSkillModel)
};

class ShieldRainSkill final : public CarChaseSkill
{
public:
	ShieldRainSkill(IUnit& unit, const ShieldRainSkillModel& model, const IConfigProviderService& configs,
		const IWebPositionProvider& web, const IMissionCarsRepository& cars)
		: CarChaseSkill(unit, model, configs, web, cars), _model(model) {}

	bool TryContinue(ButtonState button) override;

private:
	void OnUse(ButtonState button) override;
	Flow<> SkillSequence() override;
	void AnimatorEventsListener(std::string_view event) override;

	bool CanThrow() const { return _isNextWanted && _throws < _model.ChargesCount; }
	void TurnToAim() const;
	void ChooseNextTarget();
	void Throw();
	TargetPositionProvider Aim() const;

	const ShieldRainSkillModel& _model;
	Ref<IUnit> _selectedTarget;
	int _throws = 0;
	bool _isNextWanted = false;
	double _nextCountsFrom = 0;
	Task<> _flight; // the flight of the last shield
};

} // namespace rooftop
