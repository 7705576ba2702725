/*
 * Builds two tables in one pass over the skin sets: from a skin to its record and hero, and from a
 * hero to its list of skins. The tables point to the records and lists instead of copying them;
 * only the ids are copied.
 */
#include "metagame/config/skins/SkinIndex.h"

#include "metagame/config/Lookup.h"
#include "metagame/config/skins/CharacterSkinConfig.h"
#include "metagame/config/skins/CharacterSkinSetConfig.h"

namespace rooftop {

SkinIndex::SkinIndex(const List<Owned<CharacterSkinSetConfig>>& sets)
{
	for (const CharacterSkinSetConfig& set : Records(sets))
	{
		// Both duplicate checks throw out of the constructor, so no index exists in which an id is
		// ambiguous.
		if (_heroes.Contains(set.CharacterId))
			throw DuplicateKeyException(Format("The configuration has two skin sets for {0}.", set.CharacterId));
		_heroes.Add(set.CharacterId, &set.CharacterSkinConfigs);
		for (const CharacterSkinConfig& skin : Records(set.CharacterSkinConfigs))
		{
			// Skin ids must be unique over all heroes, not just within one set, since the lookup
			// by skin knows no hero.
			if (_skins.Contains(skin.Id))
				throw DuplicateKeyException(Format("The configuration has two skins {0}.", skin.Id));
			_skins.Add(skin.Id, {&skin, set.CharacterId});
		}
	}
}

const CharacterSkinConfig* SkinIndex::FindCharacterSkinConfig(CharacterSkinId skinId) const
{
	const OwnedSkin* skin = _skins.Find(skinId);
	return skin ? skin->Config : nullptr;
}

const CharacterId* SkinIndex::FindCharacterId(CharacterSkinId skinId) const
{
	const OwnedSkin* skin = _skins.Find(skinId);
	// Points into the index itself, not into the configuration, so it is valid only while the
	// index lives.
	return skin ? &skin->Owner : nullptr;
}

const List<Owned<CharacterSkinConfig>>* SkinIndex::FindCharacterSkinConfigs(CharacterId characterId) const
{
	auto* skins = _heroes.Find(characterId);
	// The map holds pointers, so what was found is a pointer to one.
	return skins ? *skins : nullptr;
}

} // namespace rooftop
