/*
 * Plays the clips of a combo in order and gives its hits to the skill. Clips and hits are matched
 * by count alone: the second hit event takes the second attack, whichever clip raised it.
 */
#include "game/skills/steps/PlayCombo.h"

#include "game/skills/models/ComboModel.h"
#include "game/units/AttackThreat.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAnimatorUtility.h"

namespace rooftop {

PlayCombo::PlayCombo(IUnit& unit, const ComboModel& combo, std::function<void(const DamageObject& hit)> strike)
	: BaseSkillState(unit), _combo(combo), _strike(std::move(strike)),
	  _animatorEvents(unit.Animator().AnimationEvent().Subscribe([this](std::string_view event) { HandleAnimationEvent(event); }))
{
}

Flow<> PlayCombo::Play()
{
	if (_combo.UseSingleAnimation)
		co_await StartTrigger(Unit(), _combo.SingleAnimation);
	else
		for (const DamageObject& attack : _combo.Attacks)
			co_await StartTrigger(Unit(), attack.AttackTrigger);
}

void PlayCombo::HandleAnimationEvent(std::string_view event)
{
	const auto whileItStrikes = shared_from_this(); // the blow may end the skill, which would delete this step
	if (event != AnimatorEventsConfig::CheckForHit || _dealtHits >= _combo.Attacks.Count())
		return;
	// The count goes up before the callback runs, so an event raised during the blow would get the
	// next hit, not the same one again.
	_strike(_combo.Attacks[_dealtHits++]);
}

} // namespace rooftop
