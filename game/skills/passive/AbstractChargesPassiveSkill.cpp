#include "game/skills/passive/AbstractChargesPassiveSkill.h"

#include "base/events/SignalBus.h"
#include "engine/flow/Waits.h"
#include "game/core/GameTime.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSignals.h"

namespace rooftop {

DESCRIBE_DERIVED(ChargesPassiveSkillModel, PassiveSkillModel, MaxCharges, ChargeCooldown)

void AbstractChargesPassiveSkill::TakeCharge()
{
	if (_currentCharges < 1)
		return;
	SubtractCharge();
	RefillFrom(0);
}

void AbstractChargesPassiveSkill::ResumeCharges(float charges, float seconds)
{
	if (seconds >= ChargeCooldown())
		return;
	for (int spent = _currentCharges - static_cast<int>(charges); spent > 0; --spent)
		SubtractCharge();
	RefillFrom(seconds);
}

void AbstractChargesPassiveSkill::RefillFrom(float passed)
{
	_refill.Start(Refill(passed));
	Unit().Events().Tell(PassiveSkillLaunchResponseSignal{*this, SkillLaunchStatus::Update});
}

Flow<> AbstractChargesPassiveSkill::Refill(float passed)
{
	for (_currentCooldown = passed; _currentCooldown < ChargeCooldown();)
	{
		_currentCooldown += FrameTime();
		co_await NextFrame();
	}
	SetFullCharges();
}

void AbstractChargesPassiveSkill::SetFullCharges()
{
	_currentCharges = MaxCharges();
	_currentCooldown = ChargeCooldown();
	_refill.Stop();
}

} // namespace rooftop
