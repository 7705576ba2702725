/*
 * Spends the charges of a passive skill one by one and refills them all at once after a cooldown.
 * Taking a charge starts the refill from zero, and without a charge nothing happens.
 */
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
	_refill.Start(Refill());
	Unit().Events().Tell(PassiveSkillLaunchResponseSignal{*this, SkillLaunchStatus::Update});
}

Flow<> AbstractChargesPassiveSkill::Refill()
{
	// The time counts up and is compared anew each frame: with a cooldown of 2 seconds and frames
	// of 0.5, four frames fill the charges.
	for (_currentCooldown = 0; _currentCooldown < ChargeCooldown();)
	{
		_currentCooldown += FrameTime();
		co_await NextFrame();
	}
	SetFullCharges();
}

void AbstractChargesPassiveSkill::SetFullCharges()
{
	_currentCharges = MaxCharges();
	// Full charges go with a finished cooldown, so both are set together.
	_currentCooldown = ChargeCooldown();
	_refill.Stop();
}

} // namespace rooftop
