#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/records/Describe.h"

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
