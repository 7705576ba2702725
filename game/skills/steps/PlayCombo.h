#pragma once

#include "base/events/Subscription.h"
#include "game/skills/active/SkillStateMachine.h"
#include "game/units/AnimatorTriggerInfo.h"

#include <functional>
#include <string_view>

namespace rooftop {

struct ComboModel;
struct DamageObject;

// Plays the attacks of a combo one after another, or its single animation. Each time that a clip strikes, the skill gets the
// next hit, to deal it to whomever it means:
//
//     co_await Play<PlayCombo>(_model.Combo, [this](const DamageObject& hit) { SendDamage(FoundTargets(), hit); });
//
// Clips that strike more often than there are hits strike nobody. The unit shows no threat, as for a victim who can't evade.
class PlayCombo : public BaseSkillState
{
public:
	PlayCombo(IUnit& unit, const ComboModel& combo, std::function<void(const DamageObject& hit)> strike);

	Flow<> Play() override;
	void Exit() override { _animatorEvents.End(); }

private:
	void HandleAnimationEvent(std::string_view event);

	const ComboModel& _combo;
	const std::function<void(const DamageObject& hit)> _strike;
	int _dealtHits = 0;
	Subscription _animatorEvents;
};

} // namespace rooftop
