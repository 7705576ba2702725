#pragma once

#include "metagame/info/ICharacterSkinInfo.h"

namespace rooftop {

// A skin as it is configured. `CharacterSkinSet` tells whether the player owns it.
using CharacterSkin = ICharacterSkinInfo;

} // namespace rooftop
