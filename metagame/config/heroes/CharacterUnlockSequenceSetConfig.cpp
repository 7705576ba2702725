/*
 * Names the fields of the unlock records. Those of an item come from ICharacterUnlockItemInfo, as
 * its struct adds none.
 */
#include "metagame/config/heroes/CharacterUnlockSequenceSetConfig.h"

namespace rooftop {

DESCRIBE(CharacterUnlockSequenceItemConfig, CharacterId, CampaignLevelRequired, CharacterPartsRequired,
	CharacterPartsLevelReward, BoostPercent)
DESCRIBE(CharacterUnlockSequenceConfig, Id, Sequence)
DESCRIBE(CharacterUnlockSequenceSetConfig, Items, DefaultSequenceId)

} // namespace rooftop
