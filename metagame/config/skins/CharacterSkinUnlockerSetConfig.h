#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct ICharacterSkinUnlockerConfig;

// How the skins are obtained that aren't just bought.
struct CharacterSkinUnlockerSetConfig
{
	List<Owned<ICharacterSkinUnlockerConfig>> Items;

	// The first entry of the skin. There must be one.
	ICharacterSkinUnlockerConfig& GetCharacterSkinUnlockerConfig(CharacterSkinId skinId) const;

	DESCRIBED(CharacterSkinUnlockerSetConfig)
};

} // namespace rooftop
