/*
 * Describes the record that ties a hero to its list of skins.
 */
#include "metagame/config/skins/CharacterSkinSetConfig.h"

#include "metagame/config/skins/CharacterSkinConfig.h"

namespace rooftop {

DESCRIBE(CharacterSkinSetConfig, CharacterId, CharacterSkinConfigs)

} // namespace rooftop
