#pragma once

#include "base/Describe.h"
#include "metagame/info/ICharacterSkinInfo.h"

namespace rooftop {

// An outfit of a hero.
struct CharacterSkinConfig : ICharacterSkinInfo
{
	DESCRIBED(CharacterSkinConfig)
};

} // namespace rooftop
