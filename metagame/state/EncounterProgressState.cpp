/*
 * Describes how many encounters were activated and how many completed.
 */
#include "metagame/state/EncounterProgressState.h"

namespace rooftop {

DESCRIBE(EncounterProgressState, ActivationAmount, CompleteAmount)

} // namespace rooftop
