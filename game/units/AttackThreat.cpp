/*
 * Turns attack progress or distance into the threat kept in the unit's state. The distance version
 * and the attack coroutine both go through SetAttackThreatProgress, which maps 0 to 1 onto
 * MinimalThreat to 1. Both coroutines start an animation and last as long as the duration that the
 * animator returns.
 */
#include "game/units/AttackThreat.h"

#include "engine/flow/Waits.h"
#include "game/core/GameTime.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/IUnitState.h"
#include "studio/maths/Vector2Utility.h"

namespace rooftop {

void SetAttackThreatProgress(const IUnit& unit, float attackProgress)
{
	// Half the progress gives 0.4 + 0.6 * 0.5 = 0.7.
	unit.State().SetThreat(MinimalThreat + (1 - MinimalThreat) * attackProgress);
}

void SetDistanceThreat(const IUnit& unit, float distanceToTarget, Vector2 minMaxThreatDistance)
{
	const auto [from, to] = minMaxThreatDistance;
	float progress = distanceToTarget < to ? 1 : 0;
	if (Vector2Utility::IsBetween(minMaxThreatDistance, distanceToTarget))
		progress = from == to ? 0 : Clamp01((distanceToTarget - from) / (to - from));
	SetAttackThreatProgress(unit, progress);
}

Flow<> StartThreatAnimation(Ref<IUnit> unit, ThreatAnimation animation, std::function<bool()> isOver)
{
	const float afterHit = unit->Animator().GetDurationAfterHit(animation.AttackTrigger);
	const float duration = unit->Animator().SetTrigger(animation.AttackTrigger) * animation.DurationModifier;
	const float untilHit = duration - afterHit;
	// The unit may go during the wait, so the reference is tested again before each step uses it.
	for (float time = 0; time < duration && unit;)
	{
		time += FrameTime();
		// Without any time before the hit the progress is 1 at once, which avoids a division by
		// zero.
		const float progress = untilHit > 0 ? Clamp01(time / untilHit) : 1;
		if (isOver && isOver())
			unit->State().ResetThreat();
		else
			SetAttackThreatProgress(*unit,
				animation.BaseThreat + animation.ThreatScale * progress * (1 - animation.BaseThreat));
		co_await NextFrame();
	}
}

Flow<> StartTrigger(Ref<IUnit> unit, AnimatorTriggerInfo trigger)
{
	const float duration = unit->Animator().SetTrigger(trigger);
	co_await Seconds(duration);
}

} // namespace rooftop
