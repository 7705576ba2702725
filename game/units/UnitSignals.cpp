/*
 * Declares on one bus the signals that a unit tells, those of its own header as well as two that
 * are defined elsewhere.
 */
#include "game/units/UnitSignals.h"

#include "base/events/SignalBus.h"
#include "game/analytics/CustomAnalyticsSkillSignal.h"
#include "game/signals/BattleScreenSignals.h"

namespace rooftop {

// Works on whichever bus it is given, so each bus needs its own call.
void DeclareUnitSignals(SignalBus& bus)
{
	bus.DeclareOptional<TakeDamageSignal>();
	bus.DeclareOptional<UnitLandedSignal>();
	bus.DeclareOptional<StartCounterReactionSignal>();
	bus.DeclareOptional<ActiveSkillLaunchedSignal>();
	bus.DeclareOptional<PassiveSkillLaunchResponseSignal>();
	bus.DeclareOptional<HighlightLaunchResponseSignal>();
	bus.DeclareOptional<SkillStartSignal>();
	bus.DeclareOptional<UnitDeathSignal>();
	bus.DeclareOptional<SubtractHealthSignal>();
	bus.DeclareOptional<WebZipStartedSignal>();
	bus.DeclareOptional<CinematicSetStateSignal>();
	bus.DeclareOptional<MovementStateStartedSignal>();
	// This one and the next aren't in `UnitSignals.h`, so that header alone doesn't show the full
	// set.
	bus.DeclareOptional<CustomAnalyticsSkillSignal>();
	bus.DeclareOptional<ShowHitsDamageSignal>();
}

} // namespace rooftop
