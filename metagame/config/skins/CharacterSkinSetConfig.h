#pragma once

#include "base/ids/CharacterId.h"
#include "base/records/Describe.h"

namespace rooftop {

struct CharacterSkinConfig;

// The skins of one hero, in the order in which they are shown.
struct CharacterSkinSetConfig
{
	rooftop::CharacterId CharacterId;
	List<Owned<CharacterSkinConfig>> CharacterSkinConfigs;

	DESCRIBED(CharacterSkinSetConfig)
};

} // namespace rooftop
