/*
 * Lists the fields of a skin, which it inherits from ICharacterSkinInfo.
 */
#include "metagame/config/skins/CharacterSkinConfig.h"

namespace rooftop {

DESCRIBE(CharacterSkinConfig, Id, Price, SkinAssetId, IconId, ProgressionRewardIconId, BattlePassRewardIconId)

} // namespace rooftop
