#pragma once

#include "base/ids/CharacterId.h"
#include "base/ids/CharacterSkinId.h"
#include "base/records/Map.h"
#include "base/records/Owned.h"

namespace rooftop {

struct CharacterSkinConfig;
struct CharacterSkinSetConfig;

// The skins of all heroes by id. The records must outlive it.
class SkinIndex
{
public:
	SkinIndex() = default;
	explicit SkinIndex(const List<Owned<CharacterSkinSetConfig>>& sets);

	// Null where there is no such skin or hero.
	const CharacterSkinConfig* FindCharacterSkinConfig(CharacterSkinId skinId) const;
	const CharacterId* FindCharacterId(CharacterSkinId skinId) const;
	const List<Owned<CharacterSkinConfig>>* FindCharacterSkinConfigs(CharacterId characterId) const;

private:
	struct OwnedSkin
	{
		const CharacterSkinConfig* Config = nullptr;
		CharacterId Owner;
	};

	Map<CharacterSkinId, OwnedSkin> _skins;
	Map<CharacterId, const List<Owned<CharacterSkinConfig>>*> _heroes;
};

} // namespace rooftop
