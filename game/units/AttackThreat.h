#pragma once

#include "base/Ref.h"
#include "engine/flow/Flow.h"
#include "game/units/AnimatorTriggerInfo.h"

#include <functional>

namespace rooftop {

class IUnit;
struct Vector2;

// How clearly a unit shows that it is about to strike: from this up to 1, right before the hit.
inline constexpr float MinimalThreat = 0.4f;

void SetAttackThreatProgress(const IUnit& unit, float attackProgress); // 0 to 1

// The threat grows from the first distance, where it is least, to the second.
void SetDistanceThreat(const IUnit& unit, float distanceToTarget, Vector2 minMaxThreatDistance);

struct ThreatAnimation
{
	AnimatorTriggerInfo AttackTrigger;
	float ThreatScale = 1;
	float BaseThreat = 0;
	float DurationModifier = 1; // stretches the whole animation
};

// Plays an attack and lets the threat grow until its hit, but shows none while `isOver` holds. Ends with the animation.
Flow<> StartThreatAnimation(Ref<IUnit> unit, ThreatAnimation animation, std::function<bool()> isOver = {});

// Plays an animation and ends with it.
Flow<> StartTrigger(Ref<IUnit> unit, AnimatorTriggerInfo trigger);

} // namespace rooftop
