/*
 * Describes the current offers and the logs of accepting and showing.
 */
#include "metagame/state/OfferSetState.h"

namespace rooftop {

DESCRIBE(OfferState, Id, Timer, IsForciblyShown)
DESCRIBE(OfferSetState, Offers, AcceptLog, ShowLog)

} // namespace rooftop
