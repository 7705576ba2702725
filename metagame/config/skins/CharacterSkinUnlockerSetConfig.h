#pragma once

#include "base/Describe.h"
#include "base/ids/CharacterSkinId.h"

namespace rooftop {

struct ICharacterSkinUnlockerConfig;

// How the skins are obtained that aren't just bought.
struct CharacterSkinUnlockerSetConfig
{
	List<Owned<ICharacterSkinUnlockerConfig>> Items;

	// The skin's first one, which there must be.
	ICharacterSkinUnlockerConfig& GetCharacterSkinUnlockerConfig(CharacterSkinId skinId) const;

	DESCRIBED(CharacterSkinUnlockerSetConfig)
};

} // namespace rooftop
