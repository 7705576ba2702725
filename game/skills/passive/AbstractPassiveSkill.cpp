/*
 * Runs the life of a passive skill, from `Activate` over `Tick` to `Deactivate`, and calls the
 * derived skill's hooks on the way. Without `SetEnabled(true)` neither activation nor time gets
 * through.
 */
#include "game/skills/passive/AbstractPassiveSkill.h"

#include "game/skills/SkillModel.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"

#include <algorithm>

namespace rooftop {

AbstractPassiveSkill::AbstractPassiveSkill(IUnit& unit, const PassiveSkillModel& model) : _unit(unit), _model(model) {}

std::string_view AbstractPassiveSkill::Key() const { return _model.Key; }
std::string_view AbstractPassiveSkill::Family() const { return _model.SkillFamily; }

std::optional<float> AbstractPassiveSkill::TimeLeft() const
{
	// A negative duration means no end, so `Tick` never finds zero left.
	if (_model.Duration < 0)
		return std::nullopt;
	return std::max(_model.Duration - _lifetime, 0.0f);
}

void AbstractPassiveSkill::Activate()
{
	if (!_isEnabled)
		return;
	_lifetime = 0;
	if (std::exchange(_isActive, true))
		Renew();
	else
		EnableOnUnit();
}

void AbstractPassiveSkill::Deactivate()
{
	if (!std::exchange(_isActive, false))
		return;
	UnregisterAnimatorEvents();
	_heard.clear();
	UnitChanges made = std::move(_changes); // taken back last, also if something fails before
	DisableOnUnit();
}

void AbstractPassiveSkill::Tick(float step)
{
	if (!_isEnabled)
		return;
	_lifetime += step;
	// With a Duration of 2, the tick that brings the lifetime to 2 or beyond ends the skill.
	// `OnTick` still follows, with `IsActive()` already false.
	if (TimeLeft() == 0)
		Deactivate();
	OnTick(step);
}

void AbstractPassiveSkill::RegisterAnimatorEvents()
{
	_animatorEvents = _unit.Animator().AnimationEvent().Subscribe(
		[this](std::string_view name) { AnimatorEventsListener(name); });
}

} // namespace rooftop
