/*
 * Counts started and completed encounters in a shared state, and leaves saving to the caller.
 */
#include "metagame/rules/missions/EncounterProgress.h"

#include "base/maths/Saturate.h"
#include "metagame/state/EncounterProgressState.h"

namespace rooftop {

// The count of starts serves as the id: from 0, three activations make it 3.
int EncounterProgress::ActivationId() const { return _state->ActivationAmount; }
void EncounterProgress::ActivateEncounter() { CountUp(_state->ActivationAmount); }
void EncounterProgress::CompleteEncounter() { CountUp(_state->CompleteAmount); }

} // namespace rooftop
