#pragma once

#include "base/records/Describe.h"
#include "metagame/info/ICharacterSkinInfo.h"

namespace rooftop {

// An outfit of a hero.
struct CharacterSkinConfig : ICharacterSkinInfo
{
	DESCRIBED(CharacterSkinConfig)
};

} // namespace rooftop
