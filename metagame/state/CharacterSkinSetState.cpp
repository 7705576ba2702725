/*
 * Names the fields by which the owned skins are described.
 */
#include "metagame/state/CharacterSkinSetState.h"

namespace rooftop {

DESCRIBE(CharacterSkinState, Id)
DESCRIBE(CharacterSkinSetState, SelectedSkin, Skins)

} // namespace rooftop
