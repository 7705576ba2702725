#include "metagame/rules/missions/EncounterProgress.h"

#include "metagame/state/EncounterProgressState.h"

namespace rooftop {

int EncounterProgress::ActivationId() const { return _state->ActivationAmount; }
void EncounterProgress::ActivateEncounter() { ++_state->ActivationAmount; }
void EncounterProgress::CompleteEncounter() { ++_state->CompleteAmount; }

} // namespace rooftop
