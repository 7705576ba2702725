/*
 * Describes the fields of controllers and their parts for content, and checks a controller by
 * building its AnimatorRules and dropping them again, since their constructor throws on names that
 * lead nowhere.
 */
#include "engine/animation/AnimatorController.h"

#include "engine/animation/AnimatorRules.h"
#include "engine/assets/ContentRule.h"

namespace rooftop {

DESCRIBE(AnimatorParameter, Name, Kind, Default)
RULE(AnimatorParameter, Name, Defines("parameter of an animator"))
DESCRIBE(AnimatorTransition, To, When)
DESCRIBE_INTERFACE(AnimatorStateBehaviour)
DESCRIBE(AnimatorState, Name, Clip, VariantParameter, Variants, When, Transitions, Next, PaceParameter,
	TurnParameter, Behaviours)
DESCRIBE(AnimatorLayer, Name, Weight, HasIkPass, States)
DESCRIBE(AnimatorController, Parameters, Layers)

void AnimatorController::Check() { AnimatorRules check(*this); }

} // namespace rooftop
