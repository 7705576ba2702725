/*
 * Describes the list of unlockers and looks up the entry of a skin in it.
 */
#include "metagame/config/skins/CharacterSkinUnlockerSetConfig.h"

#include "metagame/config/Lookup.h"
#include "metagame/config/skins/ICharacterSkinUnlockerConfig.h"

namespace rooftop {

DESCRIBE(CharacterSkinUnlockerSetConfig, Items)

ICharacterSkinUnlockerConfig& CharacterSkinUnlockerSetConfig::GetCharacterSkinUnlockerConfig(
	CharacterSkinId skinId) const
{
	// A skin without an entry ends in this error, so callers get a reference and need no null
	// check.
	return Found(FindFirst(Items, &ICharacterSkinUnlockerConfig::CharacterSkinId, skinId),
		"Can't find {0} for character skin {1}", "CharacterSkinUnlockerConfig", skinId);
}

} // namespace rooftop
