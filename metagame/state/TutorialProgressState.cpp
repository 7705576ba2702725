/*
 * Describes the completed tutorial events and sequences.
 */
#include "metagame/state/TutorialProgressState.h"

namespace rooftop {

DESCRIBE(TutorialProgressState, CompletedEvents, CompletedSequences)

} // namespace rooftop
