/*
 * Carries the hero through a burst that lasts as long as its animation, either up along a curve or
 * ahead at a changing speed. The velocity is caught before use, and both ways build on that value,
 * not on what the body reports later. The way up sets positions, so the caught velocity is given
 * back at the end, while the way ahead leaves its own last speed on the body.
 */
#include "game/skills/traversal/VerticalDashSkill.h"

#include "game/core/GameTime.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/Makes.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAttribute.h"
#include "studio/maths/Vector2Utility.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(VerticalDashSkillModel, ActiveSkillModel, DashAnimation, UseHeight, Height, MovementCurve,
	PreservedHorizontalVelocity, VelocityScale, MinimalVelocityToDash)
MAKES(VerticalDashSkillModel, VerticalDashSkill)

// On the ground the body is pressed down, which mustn't count as its speed.
void VerticalDashSkill::OnBeforeUse(ButtonState)
{
	const IUnitBody& body = Unit().Body();
	_velocity = Unit().State().IsOnGround() ? body.HorizontalVelocity() : body.Velocity();
}

Flow<> VerticalDashSkill::SkillSequence()
{
	const float duration = Unit().Animator().SetTrigger(_model.DashAnimation);
	if (_model.UseHeight)
		co_await Rise(duration);
	else
		co_await DashAhead(duration);
}

Flow<> VerticalDashSkill::Rise(float duration)
{
	Vector3 place = Unit().Body().Position();
	const float start = place.y;
	// The fall or rise he came with is dropped here, as the curve alone decides the height. With a
	// velocity of (6, -3, 0) and a share of 0.5 he drifts 3 metres a second along x.
	const Vector3 drift = Vector2Utility::SetYAxis(_velocity, 0) * _model.PreservedHorizontalVelocity;
	for (float time = 0; time < duration;)
	{
		const float step = FrameTime();
		place += drift * step;
		// Counted from the start and not added up, so uneven frames can't change the height he
		// reaches. Starting at 2 with a Height of 4, a curve value of 0.5 puts him at 4.
		place.y = start + _model.Height * Clamp01(_model.MovementCurve.Evaluate(time / duration));
		Unit().Body().ForceMoveTo(place);
		co_await NextFrame();
		time += step;
	}
}

Flow<> VerticalDashSkill::DashAhead(float duration)
{
	// The whole speed is turned to where he looks, falling included: (3, -4, 0) gives 5 metres a
	// second ahead. Whoever is slower than the minimum gets the minimum.
	const Vector3 start = Unit().Body().Forward() * std::max(_velocity.Length(), _model.MinimalVelocityToDash);
	for (float time = 0; time < duration;)
	{
		const float step = FrameTime();
		// From 10 metres a second with a scale of 0.5, he has 7.5 at half time.
		Unit().Body().SetVelocity(Lerp(start, start * _model.VelocityScale, time / duration));
		Unit().Body().ApplyVelocity(step);
		co_await NextFrame();
		time += step;
	}
}

void VerticalDashSkill::FinalizeSkill()
{
	if (_model.UseHeight)
		Unit().Body().SetVelocity(_velocity);
	if (!Unit().State().IsOnGround())
		Unit().State().Attributes().TryApply(UnitAttribute::GlidingInAir);
}

} // namespace rooftop
