#pragma once

#include "game/skills/SkillModel.h"
#include "game/skills/passive/AbstractPassiveSkill.h"
#include "studio/routines/CoroutineContainer.h"

namespace rooftop {

struct ChargesPassiveSkillModel : PassiveSkillModel
{
	int MaxCharges = 1;
	float ChargeCooldown = 0; // seconds from the last charge that was spent until all are back

	DESCRIBED(ChargesPassiveSkillModel)
};

// A passive skill with charges, which its button shows. A derived skill fills them when it becomes active, and takes one
// each time that it does something. Charges also come back while the skill isn't active.
class AbstractChargesPassiveSkill : public AbstractPassiveSkill, public IChargesPassiveSkill
{
public:
	std::string_view Family() const override { return AbstractPassiveSkill::Family(); }
	bool IsEnabled() const override { return AbstractPassiveSkill::IsEnabled(); }
	void SetEnabled(bool isEnabled) override { AbstractPassiveSkill::SetEnabled(isEnabled); }

	int MaxCharges() const override { return _model.MaxCharges; }
	float ChargeCooldown() const override { return _model.ChargeCooldown; }
	float GetCurrentCharges() const override { return static_cast<float>(_currentCharges); }
	float GetCurrentCooldown() const override { return _currentCooldown; }
	bool TreatChargesAsCooldown() const override { return true; }
	bool HaveToSpendSkillEnergy() const override { return false; }
	bool IsEnoughSkillEnergy() const override { return true; }

protected:
	AbstractChargesPassiveSkill(IUnit& unit, const ChargesPassiveSkillModel& model)
		: AbstractPassiveSkill(unit, model), _model(model), _currentCooldown(model.ChargeCooldown) {}

	// Spends a charge, if one is left.
	void TakeCharge();
	virtual void SubtractCharge() { --_currentCharges; }
	virtual void SetFullCharges();

private:
	Flow<> Refill();

	const ChargesPassiveSkillModel& _model;
	int _currentCharges = 0;
	float _currentCooldown; // seconds of the cooldown that have passed
	CoroutineContainer _refill;
};

} // namespace rooftop
