/*
 * Describes the unlock sequence; its items add no fields of their own, so the inherited ones are
 * listed.
 */
#include "metagame/state/CharacterUnlockState.h"

namespace rooftop {

DESCRIBE(CharacterUnlockSequenceItemState, CharacterId, CampaignLevelRequired, CharacterPartsRequired,
	CharacterPartsLevelReward, BoostPercent)
DESCRIBE(CharacterUnlockSequenceState, Id, Sequence)
DESCRIBE(CharacterUnlockState, UnlockSequence)

} // namespace rooftop
